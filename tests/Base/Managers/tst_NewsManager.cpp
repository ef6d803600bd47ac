/*
 * Tests the news from the request for the feed to the text of a single article. The server answers
 * with whatever m_feed holds, and two clocks that move only through wait() decide when the next
 * load is due. NewsManager is a singleton, so the first four tests build on each other: the first
 * one loads the feed, and the later ones rely on its three listed items, the advanced clocks and
 * the restored choices. The remaining tests build a NewsItem straight from XML and need no
 * request.
 */
#include <QCryptographicHash>
#include <QSignalSpy>
#include <QTest>

#include "DateUtil.h"
#include "ElapsedClock.h"
#include "FrameClock.h"
#include "GetText.h"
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
#include "TestXml.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

class tst_NewsManager : public QObject
{
    Q_OBJECT

    TestApplication m_application;
    TestStorage m_storage;
    TestImageCache m_images;
    HttpPeer m_server;
    QByteArray m_feed;
    QDateTime m_now{QDate(2024, 5, 20), QTime(12, 0)};
    std::chrono::milliseconds m_elapsed{};

    // Reading the list is also what makes the manager load when a load is due, so a call whose
    // result is dropped stands for somebody looking at the news.
    static QStringList titles()
    {
        QStringList titles;
        for (const auto &item : NewsManager::instance().newsList())
            titles += item->title();
        return titles;
    }

    void waitUntilTheNextLoadIsDue() { wait(15min + 1s); }
    // Moves the date and the elapsed time together, as they would in reality. Moving only one
    // would leave the manager with two clocks that disagree.
    void wait(std::chrono::seconds time)
    {
        m_now = m_now.addDuration(time);
        m_elapsed += time;
    }

private slots:
    void initTestCase()
    {
        DateUtil::setClock([this] { return m_now; });
        ElapsedClock::setClock([this] { return m_elapsed; });
        ImageCacheManager::instance().initialize(&m_images);
        m_server.answer = [this](const HttpPeer::Request &) -> HttpPeer::Answer { return {m_feed}; };
        SessionData::settings().set("General.NewsRequestURL", m_server.url("/news").toString());
        // The items differ on purpose: Doors is eight days old, Tyres one day and has a
        // percent-encoded image address, Roof has a category that is not listed, and Seats has a
        // namespace prefix and no date. The list keeps Doors, Tyres and Seats in feed order, not
        // by date.
        m_feed = R"(<news xmlns:n="n"><about/>
            <item><category>BUS</category><title>Doors</title><pubDate>Sun, 12 May 2024 08:00:00 +0000</pubDate></item>
            <item><category>LKW</category><title>Tyres</title><pubDate>Sun, 19 May 2024 08:00:00 +0000</pubDate>
                <image>http%3A%2F%2Fx%2F1.png</image></item>
            <item><category>CAR</category><title>Roof</title></item>
            <n:item><category>BUS</category><title>Seats</title></n:item></news>)";
    }
    // The clocks call lambdas that hold this, so they are taken out before the test object goes.
    void cleanupTestCase()
    {
        DateUtil::setClock({});
        ElapsedClock::setClock({});
    }

    void loadsWhenSomebodyLooks()
    {
        NewsManager &news = NewsManager::instance();
        QSignalSpy changes(&news, &NewsManager::change);
        QVERIFY(!news.isLoaded());
        QVERIFY(!news.newestNewsItem());
        QVERIFY(changes.wait());
        QCOMPARE(titles(), (QStringList{"Doors", "Tyres", "Seats"}));
        QCOMPARE(m_images.queue, (QList<std::pair<QString, QString>>{{"http://x/1.png", "News"}}));
        QVERIFY(m_server.requests[0].url.hasQuery());
        // One second short of 15 minutes, a look must not load. Two more seconds make it 15
        // minutes and 1 second, and the next look sends the second request. The count of 2 below
        // proves both.
        wait(15min - 1s);
        titles();
        // Each request tells its time.
        wait(2s);
        titles();
        QVERIFY(changes.wait());
        QCOMPARE(m_server.requests.size(), 2);
        QCOMPARE(m_server.requests[1].url.query(QUrl::FullyDecoded), m_now.toString(Qt::TextDate));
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
        const auto count = m_server.requests.size();
        waitUntilTheNextLoadIsDue();
        QCOMPARE(titles().size(), 3);
        QTRY_COMPARE(m_server.requests.size(), count + 1);
        m_feed = good;
        // The next look tries again, however soon it comes.
        QSignalSpy changes(&NewsManager::instance(), &NewsManager::change);
        // Each round of this loop looks at the list, and the first look sends the new request
        // although no time has passed since the failed one. The list has three items all along, so
        // the signal is what shows that a load succeeded.
        QTRY_VERIFY(titles().size() == 3 && !changes.isEmpty());
        QCOMPARE(m_server.requests.size(), count + 2);
    }

    void listsWhatTheStudentChose()
    {
        NewsManager &news = NewsManager::instance();
        QSignalSpy changes(&news, &NewsManager::change);
        // Buses are shown already, so setting the same value must not signal a change. The signal
        // waits for the frame clock, hence advance() before each count.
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
        // Put back for the next test, which needs the second and the third item of the full list.
        news.setShowBus(true);
        news.setShowLkw(true);
    }

    void remembersWhatWasOpened()
    {
        NewsManager &news = NewsManager::instance();
        // Doors, from 12 May, is too old to be new on 20 May; Tyres, from 19 May, is new until it
        // is clicked. The mark must then survive a reload, and its key in the store is the MD5 of
        // date text and title, joined without a separator.
        QVERIFY(!news.newestNewsItem()->isNew());
        QVERIFY(news.secondNewsItem()->isNew());
        news.secondNewsItem()->setIsClicked(true);
        QVERIFY(!news.secondNewsItem()->isNew());
        FrameClock::instance().advance();
        QSignalSpy changes(&news, &NewsManager::change);
        waitUntilTheNextLoadIsDue();
        news.initialize();
        QVERIFY(changes.wait());
        QVERIFY(news.secondNewsItem()->isClicked());
        QVERIFY(!news.secondNewsItem()->isNew());
        QVERIFY(!news.thirdNewsItem()->isClicked());
        QVERIFY(LocalStore("TW-News").contains(StringUtil::fromArray(
            QCryptographicHash::hash("Sun, 19 May 2024 08:00:00 +0000Tyres", QCryptographicHash::Md5))));
    }

    void tellsWhereAnArticleComesFrom_data()
    {
        QTest::addColumn<QByteArray>("link");
        QTest::addColumn<QString>("magazine");
        QTest::addColumn<QString>("host");
        QTest::newRow("magazine") << QByteArray("https://www.haulmark.example/a?b=1&amp;c=2") << u"Haulmark"_s
                                  << u"www.haulmark.example"_s;
        QTest::newRow("wherever it is")
            << QByteArray("https://www.coachline.test/a") << u"Coachline"_s << u"www.coachline.test"_s;
        QTest::newRow("only named there")
            << QByteArray("https://news.example/haulmark") << QString() << u"news.example"_s;
        // The address that appears in the query wins over the host of the link itself, for the
        // name as well as for the host shown. In the row before, a name that is merely part of the
        // path does not count.
        QTest::newRow("two of them") << QByteArray("https://www.haulmark.example/?from=www.roadpost.example")
                                     << u"Roadpost"_s << u"www.roadpost.example"_s;
        QTest::newRow("elsewhere") << QByteArray("https://news.example/a") << QString() << u"news.example"_s;
        QTest::newRow("nowhere") << QByteArray() << QString() << QString();
    }
    void tellsWhereAnArticleComesFrom()
    {
        QFETCH(QByteArray, link);
        QFETCH(QString, host);
        const TestXml item("<item><category>&lt;BUS&gt;</category><link>" + link + "</link></item>");
        const NewsItem article(item);
        // QTEST fetches the expected value from the column magazine itself, which is why there is
        // no QFETCH for it.
        QTEST(article.newsSource(), "magazine");
        const QString footer = article.footerContent();
        QVERIFY(footer.contains("&lt;BUS&gt;"_L1));
        QCOMPARE(footer.contains("<a "_L1), !host.isEmpty());
        QVERIFY(footer.contains(u'>' + host));
    }
    void namesTheCategoryInTheStudentsLanguage()
    {
        const NewsItem article(TestXml("<item><category>LKW</category></item>"));
        QVERIFY(article.footerContent().contains(getText(u"News.Truck"_s)));
    }

    void knowsTheDate_data()
    {
        QTest::addColumn<QByteArray>("published");
        QTest::addColumn<QDateTime>("date");
        const QDateTime eight(QDate(2024, 5, 19), QTime(8, 0), Qt::UTC);
        // 10:00 at +0200 is 08:00 UTC, the same moment as in the next two rows. The UT row also
        // does without weekday and seconds. A missing date gives an invalid one, and such an
        // article does not count as new.
        QTest::newRow("figures") << QByteArray("Sun, 19 May 2024 10:00:00 +0200") << eight;
        QTest::newRow("GMT") << QByteArray("Sun, 19 May 2024 08:00:00 GMT") << eight;
        QTest::newRow("UT") << QByteArray("19 May 2024 08:00 UT") << eight;
        QTest::newRow("none") << QByteArray() << QDateTime();
    }
    void knowsTheDate()
    {
        QFETCH(QByteArray, published);
        QFETCH(QDateTime, date);
        const NewsItem article(TestXml("<item><pubDate>" + published + "</pubDate></item>"));
        QCOMPARE(article.pubDateValue(), date);
        QCOMPARE(article.isNew(), date.isValid());
    }

    void keepsParagraphsApart()
    {
        const TestXml item(
            "<item><body>&lt;p&gt;One\n  two&lt;/p&gt;\n&lt;p&gt;Three&lt;/p&gt;\n</body></item>");
        // The line break and the spaces within the first paragraph shrink to one space. The break
        // between the paragraphs becomes a br inside the first, while the one after the last
        // paragraph is dropped.
        QCOMPARE(NewsItem(item).content(), u"<p>One two<br></p><p>Three</p>"_s);
    }
};

QTEST_GUILESS_MAIN(tst_NewsManager)
#include "tst_NewsManager.moc"
