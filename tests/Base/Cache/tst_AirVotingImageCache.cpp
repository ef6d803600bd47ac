#include <QTest>

#include "AirThemeCache.h"
#include "AirVotingImageCache.h"
#include "ConfigContainer.h"
#include "HttpPeer.h"
#include "SessionData.h"
#include "TestStorage.h"

using namespace Qt::StringLiterals;

class TestAirVotingImageCache : public QObject
{
    Q_OBJECT

    static QStringList pathsOf(const HttpPeer &server)
    {
        QStringList paths;
        for (const auto &request : server.requests)
            paths += request.url.path();
        return paths;
    }

private slots:
    void fetchesWhatIsMissing()
    {
        const TestStorage storage;
        HttpPeer server;
        SessionData::config().set("votingImageURL", server.url("/v/").toString());
        server.answer = [](const HttpPeer::Request &request) -> HttpPeer::Answer {
            const QString path = request.url.path();
            if (path == "/v/image.xml") {
                return {R"(<Images><Image name="a.png" fileSize="3"/><Image name="whole.png" fileSize="5"/>
                           <Image name="old.png" fileSize="3"/><Image name="../../x.png" fileSize="3"/>
                           <Image name="gone.png" fileSize="3"/></Images>)"};
            }
            return {"GIF8;", path == "/v/gone.png" ? 404 : 200};
        };
        FileUtil::replace(storage.path("voting/whole.png"), "whole");
        FileUtil::replace(storage.path("voting/old.png"), "old one");

        AirVotingImageCache cache;
        cache.initialize();
        cache.initialize();
        QCOMPARE(cache.getImageSource("a.png"), server.url("/v/a.png"));
        QCOMPARE(cache.getImageSource("old.png"), QUrl::fromLocalFile(storage.path("voting/old.png")));
        QTRY_COMPARE(cache.getImageSource("a.png"), QUrl::fromLocalFile(storage.path("voting/a.png")));
        QCOMPARE(FileUtil::read(storage.path("voting/old.png")), "GIF8;");
        // From the end of the list, one after the other; four times what fails.
        QCOMPARE(pathsOf(server), (QStringList{"/v/image.xml"} + QStringList(4, "/v/gone.png") +
                                   QStringList{"/v/old.png", "/v/a.png"}));
    }

    void doesWithoutTheList_data()
    {
        QTest::addColumn<HttpPeer::Answer>("list");
        QTest::newRow("missing") << HttpPeer::Answer{"", 404};
        QTest::newRow("cut") << HttpPeer::Answer{R"(<Images><Image name="a.png" fileSize="3"/>)"};
    }
    void doesWithoutTheList()
    {
        QFETCH(HttpPeer::Answer, list);
        const TestStorage storage;
        HttpPeer server;
        SessionData::config().set("votingImageURL", server.url("/v/").toString());
        server.answer = [&](const HttpPeer::Request &request) {
            return request.url.path() == "/v/image.xml" ? list : HttpPeer::Answer{"GIF8;"};
        };
        AirVotingImageCache cache;
        // Whatever it asked for besides would come before these pictures.
        for (const QString &name : {u"b.png"_s, u"c.png"_s}) {
            cache.initialize();
            QTRY_VERIFY(!server.requests.isEmpty());
            QUrl shown;
            cache.load(name, this, [&](const QUrl &file) { shown = file; });
            QTRY_VERIFY(!shown.isEmpty());
        }
        QCOMPARE(pathsOf(server), (QStringList{"/v/image.xml", "/v/b.png", "/v/c.png"}));
        QCOMPARE(cache.getImageSource("a.png"), server.url("/v/a.png"));
    }

    void handsOverAPictureOnceItIsThere()
    {
        const TestStorage storage;
        HttpPeer server;
        SessionData::config().set("votingImageURL", server.url("/v/").toString());
        server.answer = [](const HttpPeer::Request &request) -> HttpPeer::Answer {
            return {"GIF8;", request.url.path() == "/v/gone.png" ? 404 : 200};
        };
        AirVotingImageCache cache;
        QList<QUrl> shown;
        const auto show = [&](const QUrl &file) { shown.append(file); };
        auto screen = std::make_unique<QObject>();
        cache.load("late.png", screen.get(), show);
        screen.reset();
        cache.load("../../x.png", this, show);
        cache.load("gone.png", this, show);
        cache.load("a.png", this, show);
        QCOMPARE(shown, QList<QUrl>());
        const QUrl file = QUrl::fromLocalFile(storage.path("voting/a.png"));
        QTRY_COMPARE(shown, QList<QUrl>{file});
        cache.load("a.png", this, show);
        QCOMPARE(shown, (QList<QUrl>{file, file}));
        QTRY_COMPARE(pathsOf(server).count("/v/gone.png"), 4);
        QCOMPARE(pathsOf(server).count("/v/a.png"), 1);
    }

    void findsShippedThemes()
    {
        const TestStorage storage;
        const QString path = storage.shippedPath("themes/Gruen/Gruen.xml");
        QVERIFY(!AirThemeCache::isThemeCached(u"Grün"_s));
        FileUtil::replace(path, "<Theme/>");
        QVERIFY(AirThemeCache::isThemeCached(u"Grün"_s));
        QCOMPARE(AirThemeCache::getThemePath(u"Grün"_s), QUrl::fromLocalFile(path));
        QVERIFY(!AirThemeCache::isThemeCached("Hell"));
        QVERIFY(!AirThemeCache::isThemeCached("../themes/Gruen"));
    }
};

QTEST_GUILESS_MAIN(TestAirVotingImageCache)
#include "tst_AirVotingImageCache.moc"
