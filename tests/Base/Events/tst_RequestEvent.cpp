#include <QTest>

#include "RequestEvent.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

class TestRequestEvent : public QObject
{
    Q_OBJECT

private slots:
    void readsItsPayloadAfterTheResponseIsGone_data()
    {
        QTest::addColumn<QByteArray>("payload");
        QTest::addColumn<QString>("url");
        QTest::addColumn<int>("resultCode");
        QTest::addColumn<QString>("errorMessage");

        QTest::newRow("Url before Uri") << "<Token Uri='u' Url='l'/>"_ba << u"l"_s << 0 << u""_s;
        QTest::newRow("Uri alone") << "<Token Uri='u'/>"_ba << u"u"_s << 0 << u""_s;
        QTest::newRow("error") << "<ErrorResponse ResultCode='-13' ErrorMessage='no'/>"_ba << u""_s << -13
                               << u"no"_s;
        QTest::newRow("no payload") << QByteArray() << u""_s << 0 << u""_s;
    }
    void readsItsPayloadAfterTheResponseIsGone()
    {
        QFETCH(QByteArray, payload);
        RequestEvent event;
        {
            pugi::xml_document response;
            Xml::parse(response, payload);
            event = RequestEvent(RequestEvent::TOKEN_RECEIVED, response.document_element());
        }
        QCOMPARE(event.type(), u"tokenReceived"_s);
        QTEST(event.tokenUrl(), "url");
        QTEST(event.resultCode(), "resultCode");
        QTEST(event.errorMessage(), "errorMessage");
    }
};

QTEST_GUILESS_MAIN(TestRequestEvent)
#include "tst_RequestEvent.moc"
