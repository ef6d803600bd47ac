#include <QTest>

#include "Enum.h"
#include "HttpPeer.h"
#include "RecordingScreen.h"
#include "RequestManager.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "TestApplication.h"
#include "TestDataProvider.h"
#include "TestEdition.h"
#include "TestMediaCache.h"
#include "TestStorage.h"

using namespace Qt::StringLiterals;
using Download = IScreenServices::Download;

class tst_MediaUrlLoader : public QObject
{
    Q_OBJECT

    enum Item { Stored = 1, Missing = 2, TooLarge = 3, Unknown = 4 };

    void load(Item item)
    {
        RequestManager::instance().loadURL(item, this,
                                           [this](const QUrl &address) { m_addresses += address; });
    }

    TestApplication m_application;
    TestStorage m_storage;
    TestMediaCache m_cache;
    std::unique_ptr<RecordingScreen> m_screen;
    std::unique_ptr<HttpPeer> m_service;
    QList<QUrl> m_addresses;

private slots:
    void init()
    {
        m_screen.reset();
        m_screen = std::make_unique<RecordingScreen>();
        m_service = std::make_unique<HttpPeer>();
        m_service->answer = [](const HttpPeer::Request &) -> HttpPeer::Answer {
            return {"https://films.example/ä b.m3u8?t=1&u=2\n"};
        };
        RequestManager::instance().initialize(&StatusManager::instance());
        RequestManager::instance().setDataProvider(new TestDataProvider);
        setEdition({});
        SessionData::settings().set("URL.AzureStreaming", m_service->url("/get?key=7").toString());
        SessionData::settings().setLocalUseStreamingQuestionVideo(false);
        m_cache.stored = {Stored};
        TestMediaCache::setCatalogue({{Stored, 1}, {Missing, 80'000'000}, {TooLarge, 81'000'000}},
                                     Enum::PRODUCT_TARNWICK);
        m_addresses.clear();
        m_screen->messages.clear();
    }
    void cleanup() { StatusManager::instance().setOfflineMode(false); }
    void cleanupTestCase()
    {
        // Calls that were given up end with the event loop.
        QTest::qWait(1);
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    }

    void choosesTheWay_data()
    {
        QTest::addColumn<Item>("item");
        QTest::addColumn<bool>("offline");
        QTest::addColumn<bool>("streaming");
        QTest::addColumn<QString>("way");
        QTest::newRow("on the device") << Stored << false << true << u"file"_s;
        QTest::newRow("on the device, offline") << Stored << true << false << u"file"_s;
        QTest::newRow("missing") << Missing << false << false << u"download"_s;
        QTest::newRow("missing, streaming preferred") << Missing << false << true << u"stream"_s;
        QTest::newRow("not in the catalogue") << Unknown << false << false << u"stream"_s;
        QTest::newRow("missing, offline") << Missing << true << false << u"Error.OfflineModeVideo"_s;
        QTest::newRow("stream, offline") << Unknown << true << false << u"Error.OfflineModeVideo"_s;
        QTest::newRow("no space") << TooLarge << false << false << u"MediaItemCache.SpaceAvailableError"_s;
    }
    void choosesTheWay()
    {
        QFETCH(Item, item);
        QFETCH(bool, offline);
        QFETCH(bool, streaming);
        QFETCH(QString, way);
        SessionData::settings().setLocalUseStreamingQuestionVideo(streaming);
        StatusManager::instance().setOfflineMode(offline);
        load(item);
        if (way == "stream") {
            QVERIFY(m_screen->loading != RecordingScreen::Loading::Hidden);
            QTRY_COMPARE(m_addresses, QList{QUrl("https://films.example/%C3%A4%20b.m3u8?t=1&u=2")});
            QCOMPARE(m_service->requests.last().url.toString(QUrl::RemoveScheme | QUrl::RemoveAuthority),
                     u"/get?key=7&mediaItemLanguageId=%1&assetType=Desktop"_s.arg(item));
        } else if (way == "file") {
            QCOMPARE(m_addresses, {TestMediaCache::pathOf(item)});
        } else if (way != "download") {
            QCOMPARE(m_screen->errors(), {u'[' + way + u']'});
        }
        QCOMPARE(m_screen->loading, RecordingScreen::Loading::Hidden);
        QCOMPARE(m_screen->downloads, way == "download" ? QList<qint64>{item} : QList<qint64>());
    }

    void asksTheStreamingServiceThreeTimes_data()
    {
        QTest::addColumn<int>("failures");
        QTest::newRow("the third answer counts") << 2;
        QTest::newRow("no answer") << 3;
    }
    void asksTheStreamingServiceThreeTimes()
    {
        QFETCH(int, failures);
        m_service->answer = [this, failures](const HttpPeer::Request &) -> HttpPeer::Answer {
            return {"https://films.example/1", m_service->requests.size() > failures ? 200 : 500};
        };
        load(Unknown);
        QTRY_COMPARE(m_addresses.size() + m_screen->errors().size(), 1);
        QCOMPARE(m_addresses.size(), failures == 2 ? 1 : 0);
        QCOMPARE(m_service->requests.size(), 3);
        QCOMPARE(m_screen->loading, RecordingScreen::Loading::Hidden);
    }

    void aFailedDownloadMayGoOnAsAStream()
    {
        load(Missing);
        m_screen->endDownload(Download::Failed, "disk");
        QVERIFY(m_screen->messages.last().message.endsWith("\r\n\r\ndisk"));
        m_screen->messages.last().yes();
        QCOMPARE(m_screen->downloads, (QList<qint64>{Missing, Missing}));
        m_screen->endDownload(Download::Failed, "disk");
        m_screen->messages.last().no();
        QTRY_COMPARE(m_addresses.size(), 1);
        QVERIFY(SessionData::settings().localUseStreamingQuestionVideo());
    }

    void onlyTheLastCallIsAnswered()
    {
        load(Missing);
        const auto endFirst = m_screen->endDownload;
        load(Unknown);
        load(Missing);
        // The stream of the second call does not keep the loading screen up.
        QCOMPARE(m_screen->loading, RecordingScreen::Loading::Hidden);
        m_cache.stored += Missing;
        SessionData::getMediaCacheByProductId(Enum::PRODUCT_TARNWICK).updateItemById(Missing);
        endFirst(Download::Complete, {});
        QVERIFY(m_addresses.isEmpty());
        m_screen->endDownload(Download::Complete, {});
        QCOMPARE(m_addresses, {TestMediaCache::pathOf(Missing)});

        load(Unknown);
        StatusManager::instance().resetRequestManager();
        QTest::qWait(50);
        QCOMPARE(m_addresses.size(), 1);
    }

    void aFilmDoesNotOpenOverAnotherScreen()
    {
        load(Unknown);
        StatusManager::instance().goToState(Enum::STATE_StartScreen);
        StatusManager::instance().goToState(Enum::STATE_TheoryTraining);
        QTRY_COMPARE(m_screen->loading, RecordingScreen::Loading::Hidden);
        QCOMPARE(m_service->requests.size(), 1);
        QVERIFY(m_addresses.isEmpty());
    }

    void requestsAndStreamsShareTheLoadingScreen()
    {
        m_service->answer = [](const HttpPeer::Request &) -> HttpPeer::Answer {
            return {"", 200, HttpPeer::Manner::Silence};
        };
        load(Unknown);
        RequestManager::instance().saveSettings();
        static_cast<TestDataProvider *>(RequestManager::instance().dataProvider())->answer("<ResultList/>");
        QCOMPARE(m_screen->loading, RecordingScreen::Loading::Shown);
        load(Stored);
        QCOMPARE(m_screen->loading, RecordingScreen::Loading::Hidden);
    }
};

QTEST_GUILESS_MAIN(tst_MediaUrlLoader)
#include "tst_MediaUrlLoader.moc"
