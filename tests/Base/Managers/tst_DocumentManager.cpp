#include <QTest>

#include "AirDocumentManager.h"
#include "DocumentUrlResponse.h"
#include "Enum.h"
#include "FileUtil.h"
#include "HttpPeer.h"
#include "IPdfViewer.h"
#include "RecordingScreen.h"
#include "RequestManager.h"
#include "StatusManager.h"
#include "TestApplication.h"
#include "TestDataProvider.h"
#include "TestStorage.h"
#include "TestXml.h"

#include <QStandardPaths>

using namespace Qt::StringLiterals;

namespace {

/// Remembers what the opened files hold.
struct Viewer : IPdfViewer
{
    void open(const DocumentUrlResponse &document) override
    {
        opened += FileUtil::read(AirDocumentManager::pathOf(document));
    }
    QByteArrayList opened;
};

DocumentUrlResponse document(const QUrl &url, const QByteArray &type, const QString &id = u"d7"_s)
{
    return {id, RequestEvent(RequestEvent::DOCUMENT_URL_RECEIVED,
                             TestXml("<DocumentUrl Result='Success' DataType='" + type + "' Uri='" +
                                     url.toString().toUtf8() + "'/>"))};
}

} // namespace

class tst_DocumentManager : public QObject
{
    Q_OBJECT

    TestApplication m_application;
    TestStorage m_storage;
    RecordingScreen m_screen;
    HttpPeer m_server;
    Viewer m_viewer;
    AirDocumentManager m_manager{&m_viewer};

private slots:
    void initTestCase()
    {
        QStandardPaths::setTestModeEnabled(true);
        m_server.answer = [](const HttpPeer::Request &request) -> HttpPeer::Answer {
            if (request.url.path() == "/drawing.pdf")
                return {"<svg><image href='/etc/hostname'/></svg>"};
            return {request.url.path().toUtf8(), request.url.path() == "/gone.pdf" ? 404 : 200};
        };
    }
    void init()
    {
        m_viewer.opened.clear();
        m_screen.messages.clear();
        m_screen.documentImages.clear();
    }

    void namesTheFile_data()
    {
        QTest::addColumn<QString>("address");
        QTest::addColumn<QByteArray>("type");
        QTest::addColumn<QString>("name");
        QTest::newRow("ending") << u"https://x/a/scan.jpeg?t=a.b"_s << QByteArray("Image") << u"d7.jpeg"_s;
        QTest::newRow("PDF") << u"https://x/scan"_s << QByteArray("pdf") << u"d7.pdf"_s;
        QTest::newRow("a program") << u"https://x/a.desktop"_s << QByteArray("Pdf") << u"d7.pdf"_s;
        QTest::newRow("picture") << u"https://x/scan"_s << QByteArray("Image") << u"d7.jpg"_s;
    }
    void namesTheFile()
    {
        QFETCH(QString, address);
        QFETCH(QByteArray, type);
        QFETCH(QString, name);
        QCOMPARE(document(QUrl(address), type).fileName(), name);
    }

    void opensTheDownloadedCopy()
    {
        m_manager.showDocument(document(m_server.url("/1.pdf"), "Pdf"));
        QTRY_COMPARE(m_viewer.opened, QByteArrayList{"/1.pdf"});
        // The last wish counts, and replaces the stored file.
        m_manager.showDocument(document(m_server.url("/2.pdf"), "Pdf"));
        m_manager.showDocument(document(m_server.url("/3.pdf"), "Pdf"));
        QTRY_COMPARE(m_viewer.opened, (QByteArrayList{"/1.pdf", "/3.pdf"}));

        const auto picture = document(m_server.url("/4.jpg"), "Image");
        m_manager.showDocument(picture);
        QTRY_COMPARE(m_screen.documentImages,
                     QList{QUrl::fromLocalFile(AirDocumentManager::pathOf(picture))});
        DocumentManager(nullptr).showDocument(picture);
        QCOMPARE(m_screen.documentImages.last(), picture.url());
        QVERIFY_THROWS_EXCEPTION(std::logic_error,
                                 DocumentManager(nullptr).showDocument(document(QUrl("https://x"), "Pdf")));
    }

    void theNextStudentSeesNoDocument()
    {
        const auto picture = document(m_server.url("/4.jpg"), "Image");
        m_manager.showDocument(picture);
        QTRY_COMPARE(m_screen.documentImages.size(), 1);
        m_manager.showDocument(document(m_server.url("/5.pdf"), "Pdf"));
        StatusManager::instance().logOff();
        QVERIFY(!QFile::exists(AirDocumentManager::pathOf(picture)));
        // The next student's comes later than the other would.
        Viewer viewer;
        AirDocumentManager next(&viewer);
        next.showDocument(document(m_server.url("/6.pdf"), "Pdf"));
        QTRY_COMPARE(viewer.opened, QByteArrayList{"/6.pdf"});
        QVERIFY(m_viewer.opened.isEmpty());
    }

    void nothingStaysWhenTheAppEnds()
    {
        const auto picture = document(m_server.url("/7.jpg"), "Image");
        {
            AirDocumentManager manager(&m_viewer);
            manager.showDocument(picture);
            QTRY_COMPARE(m_screen.documentImages.size(), 1);
        }
        QVERIFY(!QFile::exists(AirDocumentManager::pathOf(picture)));
        // One that was killed leaves it to the next start.
        QVERIFY(FileUtil::replace(AirDocumentManager::pathOf(picture), "scan"));
        const AirDocumentManager next(&m_viewer);
        QVERIFY(!QFile::exists(AirDocumentManager::pathOf(picture)));
    }

    void failuresOpenNothing_data()
    {
        QTest::addColumn<QUrl>("address");
        QTest::addColumn<QString>("id");
        QTest::newRow("not found") << m_server.url("/gone.pdf") << u"d7"_s;
        QTest::newRow("a drawing that shows other files") << m_server.url("/drawing.pdf") << u"d7"_s;
        QTest::newRow("a name that leaves the folder") << m_server.url("/1.pdf") << u"../../d7"_s;
        QTest::newRow("not encrypted") << QUrl("http://school.example/1.pdf") << u"d7"_s;
    }
    void failuresOpenNothing()
    {
        QFETCH(QUrl, address);
        QFETCH(QString, id);
        m_manager.showDocument(document(address, "Pdf", id));
        QTRY_COMPARE(m_screen.errors().size(), 1);
        QVERIFY(m_viewer.opened.isEmpty());
    }

    void signsWithItsOwnToken_data()
    {
        QTest::addColumn<QByteArray>("answer");
        QTest::addColumn<QList<QUrl>>("addresses");
        QTest::addColumn<QStringList>("errors");
        QTest::newRow("address") << QByteArray("Result='Success' Uri='https://sign.example/'")
                                 << QList{QUrl("https://sign.example/")} << QStringList();
        QTest::newRow("not encrypted") << QByteArray("Result='Success' Uri='http://sign.example/'")
                                       << QList<QUrl>() << QStringList{u"[Error.InternalServer]"_s};
        QTest::newRow("error") << QByteArray("Result='Failed' ErrorMessage='Too late'") << QList<QUrl>()
                               << QStringList{"Too late"};
    }
    void signsWithItsOwnToken()
    {
        QFETCH(QByteArray, answer);
        QFETCH(QList<QUrl>, addresses);
        QFETCH(QStringList, errors);
        RequestManager &requests = RequestManager::instance();
        requests.initialize(&StatusManager::instance());
        auto *service = new TestDataProvider;
        requests.setDataProvider(service);
        m_screen.addresses.clear();
        m_screen.messages.clear();
        requests.requestToken("OTHER");
        m_manager.startSignDocument("d7");
        service->answer("<ResultList><Token Result='Success' Uri='https://other.example/'/></ResultList>");
        QVERIFY(m_screen.addresses.isEmpty());
        QVERIFY(service->documents.last().contains("SIGN_AND_TokenAuth"));
        service->answer("<ResultList><Token " + answer + "/></ResultList>");
        QCOMPARE(m_screen.addresses, addresses);
        QCOMPARE(m_screen.errors(), errors);
    }
};

QTEST_GUILESS_MAIN(tst_DocumentManager)
#include "tst_DocumentManager.moc"
