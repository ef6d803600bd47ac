#include <QTest>

#include "AirMediaCache.h"
#include "ApplicationFeatureContainer.h"
#include "Enum.h"
#include "HttpPeer.h"
#include "MediaCacheContainer.h"
#include "MediaCacheItem.h"
#include "SessionData.h"
#include "Student.h"
#include "TestStorage.h"
#include "TestXml.h"

using namespace Qt::StringLiterals;

class TestMediaCacheContainer : public QObject
{
    Q_OBJECT

    /// Two films in two qualities, and two pictures in one.
    static QByteArray catalogue(const QString &server = u"http://127.0.0.1:9"_s)
    {
        return uR"(<MediaItemCacheList>
            <Group type="questionVideo" quality="low">
                <Item mediaItemLanguageId="1" url="%1/1.mp4" hash="l1" size="2" licenseClasses="8"/>
                <Item mediaItemLanguageId="2" url="%1/2.mp4" hash="l2" size="2" licenseClasses="8"/>
            </Group>
            <Group type="questionImage" quality="any">
                <Item mediaItemLanguageId="3" url="%1/3.jpg" hash="i3" size="3" licenseClasses="8"/>
                <Item mediaItemLanguageId="4" url="%1/4.jpg" hash="i4" size="3" licenseClasses="8"/>
            </Group>
            <Group type="questionVideo" quality="high">
                <Item mediaItemLanguageId="1" url="%1/1.mp4" hash="h1" size="4" licenseClasses="8"/>
                <Item mediaItemLanguageId="2" url="%1/2.mp4" hash="h2" size="4" licenseClasses="8"/>
            </Group>
        </MediaItemCacheList>)"_s.arg(server)
            .toUtf8();
    }

    static QList<qint64> idsOf(const QList<MediaCacheContainer::Item> &items)
    {
        QList<qint64> ids;
        for (const auto &item : items)
            ids += item->mediaItemLanguageId();
        return ids;
    }

    AirMediaCache m_cache;

private slots:
    void initTestCase()
    {
        MediaCacheContainer::initialize(&m_cache);
        SessionData::student().loadFromXML(
            TestXml(R"(<StudentData AccountId="42" QMV="1" LicenseClasses="2147483656"/>)"));
        SessionData::applicationFeatures().set("applicationType", "Ascent");
    }
    void cleanupTestCase() { SessionData::reset(true); }

    void listsWhatCountsForTheStudent_data()
    {
        QTest::addColumn<QByteArray>("attributes");
        QTest::addColumn<bool>("isListed");
        QTest::newRow("a class of the student") << QByteArray(R"(licenseClasses="12")") << true;
        QTest::newRow("the highest class") << QByteArray(R"(licenseClasses="2147483648")") << true;
        QTest::newRow("another class") << QByteArray(R"(licenseClasses="4")") << false;
        QTest::newRow("the application type") << QByteArray(R"(applicationType="Ascent")") << true;
        QTest::newRow("another application type") << QByteArray(R"(applicationType="Summit")") << false;
        QTest::newRow("nothing") << QByteArray() << false;
    }
    void listsWhatCountsForTheStudent()
    {
        QFETCH(QByteArray, attributes);
        QFETCH(bool, isListed);
        const TestStorage storage;
        MediaCacheContainer container(Enum::PRODUCT_TARNWICK);
        container.loadFromXML(TestXml("<L><G type='t' quality='q'><I mediaItemLanguageId='7' " + attributes +
                                      "/><I mediaItemLanguageId='7' " + attributes + "/></G></L>"));
        QCOMPARE(container.hasItem(7), isListed);
        QCOMPARE(container.typeKeys(), isListed ? QStringList{"t"} : QStringList());
        if (isListed)
            QCOMPARE(container.getType("t")->getQuality("q")->items().size(), 1);
    }

    void choosesWhatIsOnTheDevice()
    {
        const TestStorage storage;
        MediaCacheContainer container(Enum::PRODUCT_TARNWICK);
        container.loadFromXML(TestXml(catalogue()));
        QCOMPARE(container.typeKeys(), (QStringList{"questionVideo", "questionImage"}));
        const auto films = container.getType("questionVideo");
        QCOMPARE(films->qualityKeys(), (QStringList{"high", "low"}));
        QVERIFY(films->getQuality("high")->selected());
        QCOMPARE(idsOf(container.getDownloadList()), (QList<qint64>{4, 3, 2, 1}));
        QVERIFY(!container.hasCachedItems());

        FileUtil::replace(storage.path("mediaItems/1/l1.mp4"), "ab");
        FileUtil::replace(storage.path("mediaItems/2/h2.mp4"), "cut");
        FileUtil::replace(storage.path("mediaItems/3/i3.jpg"), "abc");
        FileUtil::replace(storage.path("mediaItems/4/i4.jpg"), "abc");
        container.loadFromXML(TestXml(catalogue()));
        const auto low = container.getType("questionVideo")->getQuality("low");
        QVERIFY(low->selected());
        QCOMPARE(low->localSize(), 2);
        QCOMPARE(low->totalSize(), 4);
        QCOMPARE(container.getItemUrl(1), QUrl::fromLocalFile(storage.path("mediaItems/1/l1.mp4")));
        QVERIFY(!container.isItemCached(2));
        QVERIFY(container.hasUncachedItems(false));
        QVERIFY(!container.hasUncachedItems(true));
        QCOMPARE(container.getItem(2)->hash(), "l2");

        container.getType("questionVideo")->getQuality("high")->setSelected(true);
        QVERIFY(!low->selected());
        QCOMPARE(container.getItem(2)->hash(), "h2");
        QCOMPARE(idsOf(container.getDownloadList()), (QList<qint64>{2, 1}));

        // Nothing of this quality is stored: the other one stays.
        container.deleteQuality(*container.getType("questionVideo")->getQuality("high"));
        QVERIFY(container.isItemCached(1));
        container.deleteQuality(*low);
        QVERIFY(!container.isItemCached(1));
        QCOMPARE(low->localSize(), 0);
    }

    void keepsCountOfLargeCollections()
    {
        const TestStorage storage;
        const QByteArray item = R"(licenseClasses="8" size="3000000000"/>)";
        MediaCacheContainer container(Enum::PRODUCT_TARNWICK);
        container.loadFromXML(TestXml("<L><G type='t' quality='q'><I mediaItemLanguageId='1' " + item +
                                      "<I mediaItemLanguageId='2' " + item + "</G></L>"));
        QCOMPARE(container.getType("t")->getQuality("q")->totalSize(), 6000000000);
    }

    void knowsOfADownloadBeforeItsListeners()
    {
        const TestStorage storage;
        HttpPeer server;
        server.answer = [](const auto &) { return HttpPeer::Answer{"film"}; };
        FileUtil::replace(storage.path("mediaItems/1/l1.mp4"), "ab");
        MediaCacheContainer container(Enum::PRODUCT_TARNWICK);
        MediaCacheContainer otherProduct(Enum::PRODUCT_BGQ);
        container.loadFromXML(TestXml(catalogue(server.url({}).toString())));
        const auto films = container.getType("questionVideo");
        films->getQuality("high")->setSelected(true);

        int completed = 0;
        connect(&container, &MediaCacheContainer::reportCompletion, this,
                [&](const auto &item) { completed += container.isItemCached(item->mediaItemLanguageId()); });
        connect(&otherProduct, &MediaCacheContainer::reportCompletion, this, [&] { completed = -99; });
        container.downloadItem(container.getItem(1));
        QVERIFY(!container.isItemCached(1));
        QCOMPARE(films->getQuality("low")->localSize(), 0);
        otherProduct.downloadItem(
            std::make_shared<MediaCacheItem>(Enum::PRODUCT_BGQ, u"t"_s, TestXml("<I/>")));
        QTRY_COMPARE(completed, 1);
        QCOMPARE(container.getItemUrl(1), QUrl::fromLocalFile(storage.path("mediaItems/1/h1.mp4")));
        QCOMPARE(films->getQuality("high")->localSize(), 4);
    }
};

QTEST_GUILESS_MAIN(TestMediaCacheContainer)
#include "tst_MediaCacheContainer.moc"
