/*
 * Checks the session-wide state behind the static SessionData accessors: when the material counts
 * as loaded, what a reset keeps, which questions a product gets and what a change of state
 * discards. The tests share that one global session, so the cleanup after each of them has to put
 * back identifiers, containers, edition and test cache. Students and courses come from short XML
 * snippets.
 */
#include <QTest>

#include "BlendedLearningContainer.h"
#include "Enum.h"
#include "PracticeQuestionContainer.h"
#include "QuestionCacheContainer.h"
#include "RegistrationDataContainer.h"
#include "SettingContainer.h"
#include "Student.h"
#include "TestDataCache.h"
#include "TestEdition.h"
#include "TestStorage.h"
#include "TestXml.h"
#include "TopicTreeContainer.h"

using namespace Qt::StringLiterals;

class TestSessionData : public QObject
{
    Q_OBJECT

private slots:
    void initTestCase()
    {
        TestDataCache::install();
        SessionData::registerEventListener();
    }
    // The two local identifiers belong to the device rather than to a student, so they are cleared
    // by hand. The questionnaire needs its own cleanup as well, because its selection outlives a
    // log-off.
    void cleanup()
    {
        SessionData::settings().setLocalQMVIdentifier({});
        SessionData::settings().setLocalNVQMVIdentifier({});
        SessionData::reset(false);
        SessionData::questionnaire().cleanup();
        setEdition({});
        TestDataCache::reset();
    }

    void isLoadedWithTheMaterialOfEachProduct_data()
    {
        QTest::addColumn<QByteArray>("student");
        QTest::addColumn<QString>("loaded");
        QTest::addColumn<QString>("loadedNV");
        QTest::addColumn<bool>("expected");
        const QByteArray both =
            " QMV='5' QMVRevision='1' LicenseClasses='3' NVQMV='2' NVQMVRevision='0' NVLicenseClasses='1'";
        // Without a product there is nothing to wait for, so empty identifiers suffice.
        QTest::newRow("no product") << QByteArray() << QString() << QString() << true;
        QTest::newRow("nothing loaded") << both << QString() << QString() << false;
        QTest::newRow("one of two") << both << u"7.5.1.3"_s << QString() << false;
        QTest::newRow("both") << both << u"7.5.1.3"_s << u"7.NV.2.0.1"_s << true;
        // Only the last part differs, class 1 instead of 3, and that alone makes the loaded
        // material unfit.
        QTest::newRow("other licence classes") << both << u"7.5.1.1"_s << u"7.NV.2.0.1"_s << false;
    }
    void isLoadedWithTheMaterialOfEachProduct()
    {
        QFETCH(QByteArray, student);
        QFETCH(QString, loaded);
        QFETCH(QString, loadedNV);
        // Before the student data arrives the session is not loaded, not even in the row without
        // products that ends in true.
        QVERIFY(!SessionData::isLoaded());
        SessionData::student().loadFromXML(TestXml("<StudentData AccountId='7'" + student + "/>"));
        TestDataCache::get().setLoadedQMVIdentifier(loaded);
        TestDataCache::get().setLoadedNVQMVIdentifier(loadedNV);
        QTEST(SessionData::isLoaded(), "expected");
    }

    void keepsTheConfigurationAtALogOff()
    {
        setEdition(u"ZUKT"_s);
        SessionData::setDataFileTimestamp(u"1"_s);
        SessionData::student().loadFromXML(TestXml("<StudentData AccountId='7'/>"));
        SessionData::questionnaire().setSelectedTopicId(5);
        SessionData::topicTree2().setSelectedTopicId(5);
        SessionData::registrationData().loadAccountProductsFromXML(TestXml("<P><P LicenseClasses='B'/></P>"));
        SessionData::reset(true);
        // The edition set above shows through this flag, which must survive the log-off.
        QVERIFY(SessionData::config().tarnwickMR());
        QCOMPARE(SessionData::questionnaire().selectedTopicId(), 5.0);
        QVERIFY(SessionData::dataFileTimestamp().isNull());
        QVERIFY(!SessionData::student().isDataLoaded());
        // NaN means that no topic is selected.
        QVERIFY(qIsNaN(SessionData::topicTree2().selectedTopicId()));
        QVERIFY(SessionData::registrationData().licenseClasses().isEmpty());
    }

    void hasTheMainContainersForEveryOtherProduct()
    {
        // Returns addresses, so the comparisons ask whether two products share one container, not
        // whether the contents are equal.
        const auto questions = [](int product) { return &SessionData::getQuestionsByProductId(product); };
        QCOMPARE(questions(Enum::PRODUCT_SANDREEF), questions(Enum::PRODUCT_TARNWICK));
        QVERIFY(questions(Enum::PRODUCT_BGQ) != questions(Enum::PRODUCT_TARNWICK));
        QVERIFY(questions(Enum::PRODUCT_BGQ) != questions(Enum::PRODUCT_BKF));
    }

    void dropsWhatOtherScreensNeeded_data()
    {
        QTest::addColumn<QString>("state");
        QTest::addColumn<bool>("keepsTopic");
        QTest::addColumn<bool>("keepsQuestionnaire");
        QTest::addColumn<bool>("keepsRun");
        QTest::addColumn<bool>("keepsCourses");
        QTest::newRow("question of the run")
            << QString(Enum::STATE_QuestionView) << true << false << true << false;
        QTest::newRow("choice of topics")
            << QString(Enum::STATE_PracticeByTopics) << true << false << false << false;
        QTest::newRow("choice of a questionnaire")
            << QString(Enum::STATE_PracticeByQuestionnaire) << false << true << false << false;
        QTest::newRow("start screen") << QString(Enum::STATE_StartScreen) << false << false << false << false;
        QTest::newRow("vote") << QString(Enum::STATE_VotingWithBlendedLearning) << false << false << false
                              << true;
    }
    void dropsWhatOtherScreensNeeded()
    {
        QFETCH(QString, state);
        // The values are set after this state is entered, so only the return to the state of the
        // row can drop them.
        StatusManager::instance().goToState(Enum::STATE_Question);
        SessionData::topicTree2().setSelectedTopicId(5);
        SessionData::questionnaire().setSelectedTopicId(6);
        SessionData::practiceQuestions().initialize(Enum::PRACTICE_Topic);
        SessionData::blendedLearning().loadFromXml(TestXml("<B><CourseList><C/></CourseList></B>"));
        StatusManager::instance().returnToState(state);
        QTEST(!qIsNaN(SessionData::topicTree2().selectedTopicId()), "keepsTopic");
        QTEST(!qIsNaN(SessionData::questionnaire().selectedTopicId()), "keepsQuestionnaire");
        QTEST(!qIsNaN(SessionData::practiceQuestions().practiceType()), "keepsRun");
        QTEST(SessionData::blendedLearning().isLoaded(), "keepsCourses");
    }

private:
    TestStorage m_storage;
};

QTEST_GUILESS_MAIN(TestSessionData)
#include "tst_SessionData.moc"
