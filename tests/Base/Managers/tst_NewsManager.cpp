#include <QCryptographicHash>
#include <QSignalSpy>
#include <QTest>

#include "DateUtil.h"
#include "FrameClock.h"
#include "HttpPeer.h"
#include "ImageCacheManager.h"
#include "NewsItem.h"
#include "NewsManager.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StringUtil.h"
#include "TestApplication.h"
#include "TestImageCache.h"
#include "TestStorage.h"

using namespace Qt::StringLiterals;

class tst_NewsManager : public QObject
{
    Q_OBJECT

    TestApplication m_application;
    TestStorage m_storage;
    TestImageCache m_images;
    HttpPeer m_server;
    QByteArray m_feed;
    QDateTime m_now{QDate(2024, 5, 20), QTime(12, 0)};

    static QStringList titles()
    {
        QStringList titles;
        for (const auto &item : NewsManager::instance().newsList())
            titles += item->title();
        return titles;
    }

    /// Lets a load that is under way end.
    void load()
    {
        const auto count = m_server.requests.size();
        m_now = m_now.addSecs(15 * 60 + 1);
        NewsManager::instance().initialize();
        QTRY_COMPARE(m_server.requests.size(), count + 1);
        QTest::qWait(30);
    }

private slots:
    void initTestCase()
    {
        DateUtil::setClock([this] { return m_now; });
        ImageCacheManager::instance().initialize(&m_images);
        m_server.answer = [this](const HttpPeer::Request &) -> HttpPeer::Answer { return {m_feed}; };
        SessionData::settings().set("General.NewsRequestURL", m_server.url("/news").toString());
        m_feed = R"(<news xmlns:n="n"><about/>
            <item><category>BUS</category><title>Doors</title><pubDate>Sun, 12 May 2024 08:00:00 +0000</pubDate></item>
            <item><category>LKW</category><title>Tyres</title><pubDate>Sun, 19 May 2024 08:00:00 +0000</pubDate>
                <image>http%3A%2F%2Fx%2F1.png</image></item>
            <item><category>CAR</category><title>Roof</title></item>
            <n:item><category>BUS</category><title>Seats</title></n:item></news>)";
    }
    void cleanupTestCase() { DateUtil::setClock({}); }

    void loadsWhenSomebodyLooks()
    {
        NewsManager &news = NewsManager::instance();
        QSignalSpy changes(&news, &NewsManager::change);
        QVERIFY(!news.isLoaded());
        QVERIFY(!news.newestNewsItem());
        QVERIFY(changes.wait());
        QCOMPARE(titles(), (QStringList{"Doors", "Tyres", "Seats"}));
        QCOMPARE(m_images.queue, (QList<std::pair<QString, QString>>{{"http://x/1.png", "News"}}));
        m_now = m_now.addSecs(15 * 60 - 1);
        titles();
        QTest::qWait(30);
        QCOMPARE(m_server.requests.size(), 1);
        QVERIFY(m_server.requests[0].url.hasQuery());
    }

    void keepsTheLastGoodFeed_data()
    {
        QTest::addColumn<QByteArray>("feed");
        QTest::newRow("no XML") << QByteArray("<news><item>");
        QTest::newRow("nothing") << QByteArray();
    }
    void keepsTheLastGoodFeed()
    {
        QFETCH(QByteArray, feed);
        const QByteArray good = std::exchange(m_feed, feed);
        load();
        m_feed = good;
        const auto count = m_server.requests.size();
        QCOMPARE(titles().size(), 3);
        // It is tried again at once.
        QTRY_COMPARE(m_server.requests.size(), count + 1);
        QTest::qWait(30);
    }

    void listsWhatTheStudentChose()
    {
        NewsManager &news = NewsManager::instance();
        QSignalSpy changes(&news, &NewsManager::change);
        news.setShowBus(true);
        FrameClock::instance().advance();
        QCOMPARE(changes.size(), 0);
        news.setShowBus(false);
        FrameClock::instance().advance();
        QCOMPARE(changes.size(), 1);
        QCOMPARE(titles(), {u"Tyres"_s});
        QVERIFY(!news.secondNewsItem());
        news.setShowLkw(false);
        QVERIFY(!news.isLoaded());
        news.setShowBus(true);
        news.setShowLkw(true);
    }

    void remembersWhatWasOpened()
    {
        NewsManager &news = NewsManager::instance();
        QVERIFY(!news.newestNewsItem()->isNew());
        QVERIFY(news.secondNewsItem()->isNew());
        news.secondNewsItem()->setIsClicked(true);
        QVERIFY(!news.secondNewsItem()->isNew());
        load();
        QVERIFY(news.secondNewsItem()->isClicked());
        QVERIFY(!news.secondNewsItem()->isNew());
        QVERIFY(!news.thirdNewsItem()->isClicked());
        QVERIFY(LocalStore("TW-News").contains(StringUtil::fromArray(
            QCryptographicHash::hash("Sun, 19 May 2024 08:00:00 +0000Tyres", QCryptographicHash::Md5))));
    }
};

QTEST_GUILESS_MAIN(tst_NewsManager)
#include "tst_NewsManager.moc"
