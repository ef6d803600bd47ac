/*
 * Checks how ImageCacheManager brings pictures into controls and holds a practice back until its
 * first pictures are there. TestImageCache queues the requests, and a test answers them one at a
 * time with finishNext(), oldest first, so it decides when a picture arrives and whether it fails.
 * Control shows what the student would see, and the session's recording screen keeps messages and
 * the loading status. The manager and the status are singletons, so init() gives each test a new
 * session and a new cache before anything is asked for.
 */
#include <QTest>

#include "AirImageCache.h"
#include "Enum.h"
#include "FrameClock.h"
#include "HttpPeer.h"
#include "IImageElement.h"
#include "ImageCacheManager.h"
#include "PracticeQuestionContainer.h"
#include "PracticeSession.h"
#include "QuestionCacheContainer.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "TestImageCache.h"
#include "TestMediaCache.h"
#include "TestStorage.h"

using namespace Qt::StringLiterals;
using namespace Enum;

namespace {

// Being a QObject of its own, it can be destroyed while its picture is still on the way, which the
// first test tries out.
class Control : public QObject, public IImageElement
{
public:
    QVariant source() const override { return m_source; }
    void setSource(const QVariant &source) override { m_source = source; }
    bool visible() const override { return m_visible; }
    void setVisible(bool visible) override { m_visible = visible; }
    // With true the old picture is to go while the new one loads; the tests expect an empty
    // picture between request and arrival.
    bool clearOnLoad() const override { return true; }

    /// What the student sees; null without a picture.
    QString picture() const { return m_visible ? m_source.toUrl().path().mid(1) : QString(); }

private:
    QVariant m_source;
    bool m_visible = true;
};

} // namespace

class tst_ImageCacheManager : public QObject
{
    Q_OBJECT

    ImageCacheManager &m_manager = ImageCacheManager::instance();
    TestStorage m_storage;
    TestMediaCache m_media;
    std::unique_ptr<PracticeSession> m_session;
    std::unique_ptr<TestImageCache> m_cache;

    /// Questions 1 to 9 with the pictures 11 to 19; question 2 also has a start picture, 92, and question 3
    /// two more variants, 31 and 32.
    PracticeQuestionContainer &startPractice(const QList<qint64> &questions)
    {
        QByteArray list = "<L>";
        for (char id = '1'; id <= '9'; ++id) {
            // The id is a character, so + appends the digit: for '4' the name becomes 14.jpg.
            const QByteArray name = QByteArray("PictureName='1") + id + ".jpg' AnswerCount='3'";
            list += QByteArray("<Q Type='1' QuestionId='") + id + "' ";
            // Question 3 carries its pictures in V elements, 13.jpg as variant 0, while the others
            // have theirs as attributes of Q itself.
            if (id == '3')
                list += "><V VariantId='0' " + name +
                        "/><V VariantId='1' PictureName='31.jpg' AnswerCount='3'/>"
                        "<V VariantId='2' PictureName='32.jpg' AnswerCount='3'/></Q>";
            else
                list += name + (id == '2' ? " StartPictureName='92.jpg'/>" : "/>");
        }
        // The questions have to be loaded before the practice starts, since startPractice() gets
        // nothing but their ids.
        SessionData::getQuestionsByProductId(PRODUCT_TARNWICK).loadFromXML(TestXml(list + "</L>"));
        PracticeQuestionContainer &run = SessionData::practiceQuestions();
        run.initialize(PRACTICE_Topic);
        run.startPractice(questions);
        return run;
    }

private slots:
    void init()
    {
        m_session = std::make_unique<PracticeSession>();
        // The assignment destroys the cache of the test before, so the manager must be given the
        // new one right after it.
        m_cache = std::make_unique<TestImageCache>();
        m_manager.initialize(m_cache.get());
        // Of the two media in the catalogue just the first is on the device. That leaves something
        // to load, and a practice started online has to wait.
        m_media.stored = {1};
        TestMediaCache::setCatalogue({{1, 1}, {2, 1}}, PRODUCT_TARNWICK);
    }
    void cleanup()
    {
        m_session.reset();
        IQuestionImages::install(nullptr);
    }

    void fillsTheControlWhenThePictureArrives()
    {
        Control control;
        QObject clickArea;
        m_manager.setImageByName("News", "1.jpg", &control, 50, &clickArea);
        QCOMPARE(control.picture(), QString());
        // A plain QObject has no such property and would return an invalid value, so false proves
        // that the manager has hidden the area.
        QCOMPARE(clickArea.property("visible"), false);
        m_cache->finishNext();
        QCOMPARE(control.picture(), u"News/1.jpg"_s);
        QCOMPARE(clickArea.property("visible"), true);

        m_manager.setImageByName("News", "2.jpg", &control);
        // Clearing also calls off the request under way: the answer still comes but must not fill
        // the control.
        m_manager.clearImage(&control);
        m_cache->finishNext();
        QCOMPARE(control.picture(), QString());

        auto gone = std::make_unique<Control>();
        m_manager.setImageByName("News", "3.jpg", gone.get());
        // The request outlives its control. The answer that follows must not reach the destroyed
        // object; the test passes if nothing crashes.
        gone.reset();
        m_cache->finishNext();
    }

    void aNewWishReplacesTheLastOneWhole()
    {
        Control control;
        QObject firstArea;
        QObject area;
        m_manager.setImageByName("News", "1.jpg", &control, 50, &firstArea);
        m_manager.setImageByName("InfoPage", "1.jpg", &control, 50, &area);
        // This answers the first wish, for News, which no longer counts. Both pictures are called
        // 1.jpg, so a check of the name without the folder would let it through.
        m_cache->finishNext();
        QCOMPARE(control.picture(), QString());
        m_cache->finishNext();
        QCOMPARE(control.picture(), u"InfoPage/1.jpg"_s);
        // The area of the replaced wish stays hidden, as its picture was never shown.
        QCOMPARE(firstArea.property("visible"), false);
        QCOMPARE(area.property("visible"), true);

        // The late picture does not cover one that was there at once.
        m_manager.setImageByName("News", "2.jpg", &control);
        // This picture was loaded above, so it shows without a new request, and the one answer
        // still due belongs to 2.jpg.
        m_manager.setImageByName("InfoPage", "1.jpg", &control);
        m_cache->finishNext();
        QCOMPARE(control.picture(), u"InfoPage/1.jpg"_s);
    }

    void findsPicturesByTheirId()
    {
        Control control;
        // An id that is not a number makes no request; otherwise the single answer below would go
        // to it and not to 7.
        m_manager.setImageById("Question", qQNaN(), &control);
        m_manager.setImageById("Question", 7, &control);
        m_cache->finishNext();
        QCOMPARE(control.picture(), u"Question/7.jpg"_s);
        m_manager.setImageById("Question", 2, &control);
        // Medium 2 is in the catalogue but not on the device, so it is requested by its bare id
        // from the media cache. The 7 above is in no catalogue and became the file 7.jpg of its
        // folder.
        QCOMPARE(m_cache->queue.last(), std::pair(u"2"_s, QString(IMAGE_TYPE_MediaCache)));
        StatusManager::instance().setOfflineMode(true);
        m_manager.setImageById("Question", 1, &control);
        QCOMPARE(control.source().toUrl(), TestMediaCache::pathOf(1));
        // The one entry is still the request for 2: medium 1 was taken straight from its file.
        QCOMPARE(m_cache->queue.size(), 1);
    }

    void offlineThePictureOfAnotherQuestionGoes()
    {
        Control control;
        m_cache->stored = {u"Question/1.jpg"_s};
        StatusManager::instance().setOfflineMode(true);
        m_manager.setImageByName("Question", "1.jpg", &control);
        QCOMPARE(control.picture(), u"Question/1.jpg"_s);
        // This one is not stored and cannot be loaded offline. Leaving the first picture in place
        // would show it beside the wrong question.
        m_manager.setImageByName("Question", "2.jpg", &control);
        QCOMPARE(control.picture(), QString());
    }

    void tellsOnceThatPicturesAreMissingOffline()
    {
        Control first, second;
        // Two missing pictures give one message per stay offline. Going online at the end of a
        // round resets this, so the second round has to report once more.
        for (int visit = 0; visit < 2; ++visit) {
            StatusManager::instance().setOfflineMode(true);
            m_session->screen.messages.clear();
            m_manager.setImageByName("Question", "missing1.jpg", &first);
            m_manager.setImageByName("Question", "missing2.jpg", &second);
            QCOMPARE(m_session->screen.errors().size(), 1);
            StatusManager::instance().setOfflineMode(false);
        }
    }

    void showsTheSchoolsLogo_data()
    {
        QTest::addColumn<QString>("address");
        QTest::addColumn<bool>("success");
        QTest::addColumn<QString>("picture");
        QTest::newRow("none") << QString() << true << QString();
        QTest::newRow("loaded") << u"http://x/a/school.png"_s << true
                                << u"DrivingSchoolLogo/http://x/a/school.png"_s;
        // When the download fails, a picture from Program takes the place of the logo, without
        // another answer from the cache.
        QTest::newRow("failed") << u"http://x/school.png"_s << false << u"Program/tw3_web_tile.jpg"_s;
    }
    void showsTheSchoolsLogo()
    {
        QFETCH(QString, address);
        QFETCH(bool, success);
        QFETCH(QString, picture);
        SessionData::settings().set("Customizing.GroupLogo", address);
        Control control;
        m_manager.setCustomizingGroupLogo(&control);
        // Without an address nothing is requested, and there is no answer to give.
        if (!m_cache->queue.isEmpty())
            m_cache->finishNext(success);
        QCOMPARE(control.picture(), picture);
    }

    void looksAtDrawingsThatAreStoredAsTheyCame_data()
    {
        QTest::addColumn<bool>("isOffline");
        QTest::addColumn<QByteArray>("harmless");
        QTest::addColumn<QByteArray>("shown");
        // In the first row the check returns a changed drawing, which has to replace the stored
        // file. In the second it returns nothing, so the file is dropped and fetched from the
        // server again.
        QTest::newRow("harmless") << true << QByteArray("<!--checked--><svg/>")
                                  << QByteArray("<!--checked--><svg/>");
        QTest::newRow("loaded again") << false << QByteArray() << QByteArray("GIF8;");
    }
    void looksAtDrawingsThatAreStoredAsTheyCame()
    {
        QFETCH(bool, isOffline);
        QFETCH(QByteArray, harmless);
        QFETCH(QByteArray, shown);
        struct Screen : RecordingScreen
        {
            void checkPicture(const QByteArray &picture, QObject *,
                              const std::function<void(const QByteArray &)> &use) override
            {
                // Just the stored drawing is exchanged; what the server sends passes unchanged.
                // The result is handed over before the call returns.
                use(picture == "<svg/>" ? harmless : picture);
            }
            QByteArray harmless;
        } screen;
        screen.harmless = harmless;
        HttpPeer server;
        server.answer = [](const HttpPeer::Request &) -> HttpPeer::Answer { return {"GIF8;"}; };
        const QString address = server.url(u"/logo.png"_s).toString();
        SessionData::settings().set("Customizing.GroupLogo", address);
        StatusManager::instance().setOfflineMode(isOffline);
        // A real cache is used here in place of the queueing one, because the test is about the
        // content of files on the disk.
        AirImageCache cache;
        m_manager.initialize(&cache);
        const QString path = cache.getImagePath(address, IMAGE_TYPE_DrivingSchoolLogo).toLocalFile();
        // Written straight to the place where the cache looks, past the manager, so the drawing
        // lies there as if stored without having been checked.
        QVERIFY(FileUtil::replace(path, "<svg/>"));
        Control control;
        m_manager.setCustomizingGroupLogo(&control);
        // The answer of the server comes through the event loop, so the comparison is repeated
        // until the source is set. The file is read after that, when its content is final.
        QTRY_COMPARE(control.source().toUrl(), QUrl::fromLocalFile(path));
        QCOMPARE(FileUtil::read(path), shown);
        StatusManager::instance().setOfflineMode(false);
    }

    void aPracticeWaitsForItsFirstPictures()
    {
        startPractice({1, 2, 4, 5, 6, 7, 8, 9});
        StatusManager &status = StatusManager::instance();
        QCOMPARE(m_manager.requiredVariants(), 5);
        // Both pictures of the second question arrive before the third one is fetched, one of them never.
        for (int arrived = 0; arrived < 5; ++arrived) {
            QCOMPARE(status.currentState(), QString(STATE_StartScreen));
            QVERIFY(!m_session->screen.imageCacheStatus.isNull());
            // The second answer, for the start picture 92, is a failure. It counts as done like
            // the others, so a picture that cannot be had does not hold up the practice for good.
            m_cache->finishNext(arrived != 1);
        }
        // The order is that of the practice, with the start picture of question 2 before its main
        // one. Six pictures were requested but five answered, so the practice opens without
        // waiting for all of them.
        QCOMPARE(m_cache->requested, (QList{11, 92, 12, 14, 15, 16}));
        QCOMPARE(status.currentState(), QString(STATE_Question));
        QVERIFY(m_session->screen.imageCacheStatus.isNull());
    }

    void aPracticeStartsAtOnce_data()
    {
        QTest::addColumn<bool>("offline");
        QTest::newRow("all media on the device") << false;
        QTest::newRow("offline") << true;
    }
    void aPracticeStartsAtOnce()
    {
        QFETCH(bool, offline);
        StatusManager::instance().setOfflineMode(offline);
        if (!offline) {
            // With both media of the catalogue on the device there is nothing to wait for. In the
            // offline row medium 2 is still missing, but waiting could not bring it.
            m_media.stored = {1, 2};
            TestMediaCache::setCatalogue({{1, 1}, {2, 1}}, PRODUCT_TARNWICK);
        }
        startPractice({1, 2});
        QCOMPARE(StatusManager::instance().currentState(), QString(STATE_Question));
        QVERIFY(m_cache->queue.isEmpty());
    }

    void aPracticeThatEndedIsNotEntered()
    {
        startPractice({1, 2, 4, 5});
        // The practice ends while its pictures are still loading. The late answers must neither
        // open a question nor leave the loading status on the screen.
        SessionData::practiceQuestions().cleanup();
        while (!m_cache->queue.isEmpty())
            m_cache->finishNext();
        QCOMPARE(StatusManager::instance().currentState(), QString(STATE_StartScreen));
        QVERIFY(m_session->screen.imageCacheStatus.isNull());
    }

    /// The way back closes what said that the pictures are loading, and nothing opens the practice later.
    void aPracticeDoesNotFollowTheStudent()
    {
        // A state to go back from is needed; back() then returns true and leads to the start
        // screen.
        StatusManager::instance().goToState(STATE_AdditionalTraining);
        startPractice({1, 2, 4, 5});
        QVERIFY(!m_session->screen.imageCacheStatus.isNull());
        QVERIFY(StatusManager::instance().back());
        QVERIFY(m_session->screen.imageCacheStatus.isNull());
        while (!m_cache->queue.isEmpty())
            m_cache->finishNext();
        QCOMPARE(StatusManager::instance().currentState(), QString(STATE_StartScreen));
    }

    void whoGivesUpWaitingStays()
    {
        startPractice({1, 2, 4, 5});
        // Plays the student closing the loading notice. The downloads run on to the end, but their
        // arrival no longer opens the practice.
        m_session->screen.giveUpImages();
        while (!m_cache->queue.isEmpty())
            m_cache->finishNext();
        QCOMPARE(StatusManager::instance().currentState(), QString(STATE_StartScreen));
    }

    void fetchesWhatIsSeenNextFirst_data()
    {
        QTest::addColumn<bool>("favorVariants");
        QTest::addColumn<QList<int>>("pictures");
        // The practice is 1, 3, 4 and variant 31 of question 3 is on the screen, so 31 comes first
        // in both rows. Going on, the next question (14) and the one before (11) come ahead of the
        // other variants, 13 and 32. Looking through the variants, 32 and 13 come ahead of the
        // neighbours.
        QTest::newRow("going on") << false << QList{31, 14, 11, 13, 32};
        QTest::newRow("looking through the variants") << true << QList{31, 32, 13, 14, 11};
    }
    void fetchesWhatIsSeenNextFirst()
    {
        QFETCH(bool, favorVariants);
        QFETCH(QList<int>, pictures);
        PracticeQuestionContainer &run = startPractice({1, 3, 4});
        run.setCurrentIndex(1);
        // The list starts with variant 0, picture 13, so position 1 is the one with picture 31.
        run.setVariant(run.currentQuestion()->variantList().at(1));
        // Starting the practice has already requested pictures. Queue, record and store are
        // emptied so that the list below holds just what the call to cacheQuestionImages() sets
        // off.
        m_cache->queue.clear();
        m_cache->requested.clear();
        m_cache->stored.clear();
        // Set before the call, since the order of fetching depends on it.
        m_manager.setFavorVariants(favorVariants);
        m_manager.cacheQuestionImages(run);
        while (!m_cache->queue.isEmpty()) {
            m_cache->finishNext();
            // The clock is moved on by hand after each answer, so that work put off to the next
            // frame is done before the queue is looked at again. The loop ends when neither has
            // added a request.
            FrameClock::instance().advance();
        }
        QCOMPARE(m_cache->requested, pictures);
    }
};

// No GUI is started, but the core application still provides the event loop that the test with the
// HTTP server needs.
QTEST_GUILESS_MAIN(tst_ImageCacheManager)
#include "tst_ImageCacheManager.moc"
