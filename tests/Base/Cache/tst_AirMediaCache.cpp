#include <QSignalSpy>
#include <QTest>

#include "AirMediaCache.h"
#include "Enum.h"
#include "FileDownload.h"
#include "GetText.h"
#include "HttpPeer.h"
#include "MediaCacheItem.h"
#include "StudentTime.h"
#include "TestStorage.h"

#include <QDir>

using namespace Qt::StringLiterals;
using Manner = HttpPeer::Manner;

class TestAirMediaCache : public QObject
{
    Q_OBJECT

    using Item = IMediaItemCache::Item;

    static Item item(const HttpPeer &server, const QString &name, qint64 size, int id = 12,
                     int productId = Enum::PRODUCT_TARNWICK)
    {
        pugi::xml_document document;
        auto file = document.append_child("File");
        file.append_attribute("mediaItemLanguageId") = id;
        file.append_attribute("url") = server.url(name).toString().toUtf8().constData();
        file.append_attribute("hash") = "a/b+c==";
        file.append_attribute("size") = size;
        return std::make_shared<MediaCacheItem>(productId, u"questionVideo"_s, file);
    }

    /// Writes down all that a cache reports.
    struct Reports
    {
        explicit Reports(const IMediaItemCache &cache)
        {
            QObject::connect(&cache, &IMediaItemCache::reportProgress, &context,
                             [this](const Item &, qint64 bytes) { received += bytes; });
            QObject::connect(&cache, &IMediaItemCache::reportRetry, &context, [this](const Item &) {
                received = 0;
                ++retries;
            });
            QObject::connect(&cache, &IMediaItemCache::reportCompletion, &context,
                             [this](const Item &) { ends += u"done"_s; });
            QObject::connect(&cache, &IMediaItemCache::reportError, &context,
                             [this](const Item &, const QString &) { ends += u"error"_s; });
        }
        QObject context;
        qint64 received = 0;
        int retries = 0;
        QStringList ends;
    };

private slots:
    void cleanup()
    {
        FileDownload::stallLimit = std::chrono::seconds(30);
        MediaCacheItem::DATA_URL = u"https://data.tarnwick.example/"_s;
        MediaCacheItem::AZURE_URL = u"https://media.tarnwick.example/"_s;
    }

    void loadsAFile()
    {
        const TestStorage storage;
        const QByteArray film = QByteArray(1500000, 'f');
        HttpPeer server;
        server.answer = [&](const auto &) { return HttpPeer::Answer{film}; };
        AirMediaCache cache;
        Reports reports(cache);
        const Item wanted = item(server, "/films/12.mp4?key=a.b", film.size());
        FileUtil::replace(storage.path("mediaItems/12/other.mp4"), "another quality");
        QVERIFY(cache.getPath(*wanted).isEmpty());

        cache.downloadItem(wanted);
        cache.downloadItem(wanted);
        QTRY_COMPARE(reports.ends, QStringList{"done"});
        QCOMPARE(server.requests.size(), 1);
        QCOMPARE(reports.received, film.size());
        QCOMPARE(cache.getPath(*wanted), QUrl::fromLocalFile(storage.path("mediaItems/12/a_b-c.mp4")));
        QCOMPARE(QDir(storage.path("mediaItems/12")).entryList(QDir::Files), QStringList{"a_b-c.mp4"});
        QCOMPARE(FileUtil::read(cache.getPath(*wanted).toLocalFile()), film);

        QVERIFY(cache.deleteItem(*wanted));
        QVERIFY(!cache.deleteItem(*wanted));
        QVERIFY(cache.getPath(*wanted).isEmpty());
    }

    void triesAgain_data()
    {
        QTest::addColumn<HttpPeer::Answer>("bad");
        QTest::addColumn<int>("badAnswers");
        QTest::addColumn<bool>("otherHost");
        QTest::addColumn<QString>("end");
        QTest::addColumn<int>("retries");
        const HttpPeer::Answer missing{"film", 404};
        QTest::newRow("twice not found") << missing << 2 << false << "done" << 2;
        QTest::newRow("never found") << missing << 99 << false << "error" << 2;
        QTest::newRow("found on the other host") << missing << 3 << true << "done" << 3;
        QTest::newRow("found nowhere") << missing << 99 << true << "error" << 5;
        QTest::newRow("wrong size") << HttpPeer::Answer{"fil"} << 1 << false << "done" << 1;
        QTest::newRow("cut") << HttpPeer::Answer{"film", 200, Manner::Cut} << 1 << false << "done" << 1;
        QTest::newRow("dropped") << HttpPeer::Answer{"film", 200, Manner::Drop} << 99 << false << "error"
                                 << 2;
        QTest::newRow("drawing") << HttpPeer::Answer{"<svg"} << 99 << false << "error" << 0;
        QTest::newRow("silent") << HttpPeer::Answer{"film", 200, Manner::Silence} << 1 << false << "done"
                                << 1;
    }
    void triesAgain()
    {
        QFETCH(HttpPeer::Answer, bad);
        QFETCH(int, badAnswers);
        QFETCH(bool, otherHost);
        QFETCH(QString, end);
        QFETCH(int, retries);
        const TestStorage storage;
        // Short only where it has to run out: a busy machine may be late with any answer.
        if (bad.manner == Manner::Silence)
            FileDownload::stallLimit = std::chrono::seconds(1);
        HttpPeer server;
        if (otherHost) {
            MediaCacheItem::DATA_URL = server.url("/data/").toString();
            MediaCacheItem::AZURE_URL = server.url("/azure/").toString();
        }
        QStringList hosts;
        server.answer = [&](const HttpPeer::Request &request) {
            hosts += request.url.path().section(u'/', 1, 1);
            return hosts.size() <= badAnswers ? bad : HttpPeer::Answer{"film"};
        };
        AirMediaCache cache;
        Reports reports(cache);
        const Item wanted = item(server, "/data/12.mp4", 4);
        cache.downloadItem(wanted);
        QTRY_COMPARE(reports.ends, QStringList{end});
        QCOMPARE(reports.retries, retries);
        QCOMPARE(cache.getPath(*wanted).isEmpty(), end == "error");
        QCOMPARE(hosts.count("azure"), otherHost ? retries - 2 : 0);
        if (end == "error")
            QVERIFY(QDir(storage.path("mediaItems/12")).isEmpty());
    }

    void tellsTheStudentWhatHelps_data()
    {
        QTest::addColumn<HttpPeer::Answer>("answer");
        QTest::addColumn<QString>("key");
        const QByteArray page = "<html/>";
        QTest::newRow("busy server") << HttpPeer::Answer{"busy", 503} << u"Error.InternalServer"_s;
        QTest::newRow("page of a Wi-Fi")
            << HttpPeer::Answer{page, 200, Manner::Whole, "text/html"} << u"Error.NetworkLogin"_s;
        QTest::newRow("half a file") << HttpPeer::Answer{"fi"} << u"Error.Connection"_s;
        QTest::newRow("dropped") << HttpPeer::Answer{{}, 200, Manner::Drop} << u"Error.Connection"_s;
    }
    void tellsTheStudentWhatHelps()
    {
        QFETCH(const HttpPeer::Answer, answer);
        const TestStorage storage;
        HttpPeer server;
        server.answer = [&](const auto &) { return answer; };
        AirMediaCache cache;
        QString advice;
        connect(&cache, &IMediaItemCache::reportError, &cache,
                [&](const Item &, const QString &text) { advice = text; });
        cache.downloadItem(item(server, "/a.mp4", 9));
        QTRY_VERIFY(!advice.isEmpty());
        QFETCH(const QString, key);
        QCOMPARE(advice, getText(key));
    }

    void waitsItsTurnWithoutFailing()
    {
        // More downloads than connections, each as long as the server may be silent.
        const TestStorage storage;
        FileDownload::stallLimit = std::chrono::seconds(1);
        HttpPeer server;
        server.answer = [&](const auto &) { return HttpPeer::Answer{"film", 200, Manner::Silence}; };
        AirMediaCache cache;
        Reports reports(cache);
        for (int id = 0; id < 8; ++id)
            cache.downloadItem(item(server, u"/%1.mp4"_s.arg(id), 4, id));
        QTRY_COMPARE(server.requests.size(), 6);
        server.answer = [&](const auto &) { return HttpPeer::Answer{"film"}; };
        QTRY_COMPARE(reports.ends.count("done"), 8);
        QCOMPARE(reports.retries, 6);
    }

    void stopsWithoutAWord_data()
    {
        QTest::addColumn<bool>("isLogOff");
        QTest::newRow("cancelled") << false;
        QTest::newRow("logged off") << true;
    }
    void stopsWithoutAWord()
    {
        QFETCH(bool, isLogOff);
        const TestStorage storage;
        HttpPeer server;
        server.answer = [&](const auto &) { return HttpPeer::Answer{"film", 200, Manner::Drip}; };
        AirMediaCache cache;
        Reports reports(cache);
        cache.downloadItem(item(server, "/a.mp4", 4, 12));
        cache.downloadItem(item(server, "/b.mp4", 4, 13));
        QTRY_COMPARE(server.requests.size(), 2);
        // From inside a report, as a pop-up does that closes.
        bool stopped = false;
        const auto stop = [&] {
            if (isLogOff)
                StudentTime::instance().end();
            else
                cache.cancelAllDownloads();
            stopped = true;
        };
        connect(&cache, &IMediaItemCache::reportProgress, &cache, stop, Qt::SingleShotConnection);
        QTRY_VERIFY(stopped);
        // What comes as slowly and began later ends later.
        reports.received = 0;
        cache.downloadItem(item(server, "/c.mp4", 4, 14));
        QTRY_COMPARE(reports.ends, QStringList{"done"});
        QCOMPARE(reports.received, 4);
        QVERIFY(QDir(storage.path("mediaItems/12")).isEmpty());
        QVERIFY(QDir(storage.path("mediaItems/13")).isEmpty());
    }

    void reportsAFileThatCannotBeWritten()
    {
        const TestStorage storage;
        HttpPeer server;
        FileUtil::replace(storage.path("mediaItems"), "in the way");
        AirMediaCache cache;
        Reports reports(cache);
        cache.downloadItem(item(server, "/12.mp4", 4));
        QVERIFY(reports.ends.isEmpty());
        QTRY_COMPARE(reports.ends, QStringList{"error"});
        // It is over: nothing is left that a second request could join.
        cache.downloadItem(item(server, "/12.mp4", 4));
        QTRY_COMPARE(reports.ends.size(), 2);
    }

    void takesShippedFilesOnlyWhole()
    {
        const TestStorage storage;
        HttpPeer server;
        const Item film = item(server, "/12.mp4", 4, 12, Enum::PRODUCT_BKF);
        const QString shipped = storage.shippedPath("NVmediaItems/12/a_b-c.mp4");
        FileUtil::replace(shipped, "film");
        QCOMPARE(AirMediaCache::getFile(*film), shipped);
        FileUtil::replace(shipped, "old film");
        QCOMPARE(AirMediaCache::getFile(*film), storage.path("NVmediaItems/12/a_b-c.mp4"));
    }
};

QTEST_GUILESS_MAIN(TestAirMediaCache)
#include "tst_AirMediaCache.moc"
