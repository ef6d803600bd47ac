#include <QTest>

#include "HttpPeer.h"
#include "RecordingScreen.h"
#include "Vimeo.h"

using namespace Qt::StringLiterals;

class TestVimeo : public QObject
{
    Q_OBJECT

private slots:
    void findsTheWidestFileOfTheQuality_data()
    {
        QTest::addColumn<QByteArray>("answer");
        QTest::addColumn<QStringList>("expected");

        const auto list = [](const QByteArray &files) { return R"({"files":[)" + files + "]}"; };
        const QByteArray a640 = R"({"quality":"hd","width":640,"link_secure":"a"})";
        const QByteArray b960 = R"({"quality":"hd","width":960,"link_secure":"b"})";
        const QByteArray c960 = R"({"quality":"hd","width":960,"link_secure":"c"})";
        const QByteArray other = R"({"quality":"HD","width":2000,"link_secure":"d"})";
        const QByteArray noWidth = R"({"quality":"hd","link_secure":"e"})";
        QTest::newRow("wider behind") << list(a640 + ',' + other + ',' + b960) << QStringList{u"b"_s};
        QTest::newRow("wider in front") << list(b960 + ',' + a640) << QStringList{u"b"_s};
        QTest::newRow("equally wide") << list(b960 + ',' + c960) << QStringList{u"b"_s};
        QTest::newRow("no width in front") << list(noWidth + ',' + b960) << QStringList{u"e"_s};
        QTest::newRow("no width behind") << list(a640 + ',' + noWidth) << QStringList{u"a"_s};
        QTest::newRow("other qualities") << list(other) << QStringList();
        QTest::newRow("no list") << "<html>"_ba << QStringList();
        QTest::newRow("nothing") << QByteArray() << QStringList();
    }
    void findsTheWidestFileOfTheQuality()
    {
        QFETCH(QByteArray, answer);
        RecordingScreen screen;
        HttpPeer peer;
        peer.answer = [&](const HttpPeer::Request &) { return HttpPeer::Answer{.body = answer}; };
        QStringList links;
        Vimeo::findFile(peer.url(), u"hd"_s, this, [&](const QString &link) { links += link; });
        QCOMPARE(screen.loading, RecordingScreen::Loading::Shown);
        QTRY_COMPARE(screen.loading, RecordingScreen::Loading::Hidden);
        QTEST(links, "expected");
    }

    void endsTheLoadingScreenWhenNobodyWaitsAnyMore()
    {
        RecordingScreen screen;
        HttpPeer peer;
        bool called = false;
        {
            QObject context;
            Vimeo::findFile(peer.url(), u"hd"_s, &context, [&](const QString &) { called = true; });
        }
        QTRY_COMPARE(screen.loading, RecordingScreen::Loading::Hidden);
        QVERIFY(!called);
    }

    void asksTheLearningServiceForTheList()
    {
        QVERIFY(Vimeo::listOf(u"12/../3"_s).toEncoded().endsWith("/INetService/vimeo/12%2F..%2F3"));
    }
};

QTEST_GUILESS_MAIN(TestVimeo)
#include "tst_Vimeo.moc"
