#include <QTest>

#include "ApplicationFeatureContainer.h"
#include "DefaultNotificationManager.h"
#include "Enum.h"
#include "ExamSimulationStatistic.h"
#include "FlashCard.h"
#include "FrameClock.h"
#include "GuidedLearnPath.h"
#include "PracticeSession.h"
#include "QuestionCacheContainer.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "Student.h"
#include "TopicTreeContainer.h"

using namespace Qt::StringLiterals;

namespace {

Student &student()
{
    return SessionData::student();
}

/// One card for each of the simple questions, of which the first ones are learned.
void loadCards(int productId, int learned)
{
    QByteArray cards;
    for (int id = PracticeSession::FirstSimple; id <= PracticeSession::LastSimple; ++id)
        cards += "<C QuestionId='" + QByteArray::number(id) +
                 (learned-- > 0 ? "' Box='1' Flags='192'/>" : "' Box='0' Flags='64'/>");
    SessionData::getFlashCardByProductId(productId).loadFromXML(TestXml("<L>" + cards + "</L>"));
    FrameClock::instance().advance(2);
}

/// Exams with 10 of 20 error points for a failed one.
void loadExams(int passed, int failed)
{
    QByteArray exams;
    for (int i = 0; i < passed + failed; ++i)
        exams += i < passed
                     ? "<E><C WrongCount='0' Result='1' WrongValueSum='0' TotalWrongValueSum='20'/></E>"
                     : "<E><C WrongCount='3' Result='0' WrongValueSum='10' TotalWrongValueSum='20'/></E>";
    SessionData::examSimulationStatistic().loadFromXML(TestXml("<L>" + exams + "</L>"));
    SessionData::examSimulationStatistic().loadForcedExamFromXML(TestXml("<L/>"));
}

void loadSettings(const QByteArray &settings = {})
{
    // Ten exams make the whole exam status.
    SessionData::settings().loadFromXML(
        TestXml("<L><S Key='Student.ExamSimulationMaxWeight' Value='10'/>" + settings + "</L>"));
}

/// Shows at most one reminder.
class Device : public DefaultNotificationManager
{
public:
    bool scheduleLocalNotification(const NotificationWrapper &notification) override
    {
        reminder = notification.timestamp();
        return true;
    }
    void cancelingLocalNotification(int) override { reminder = {}; }

    QDateTime reminder;
};

} // namespace

class TestStudent : public QObject
{
    Q_OBJECT

private slots:
    void namesTheMaterialOfTheAccount()
    {
        const PracticeSession session;
        student().loadFromXML(
            TestXml("<StudentData AccountId='815' QMV='12' QMVRevision='3' LicenseClasses='4294967292'/>"));
        QCOMPARE(SessionData::settings().localQMVIdentifier(), u"815.12.3.4294967292"_s);
        QVERIFY(!SessionData::isLoaded());
        TestDataCache::get().setLoadedQMVIdentifier(u"815.12.3.4294967292"_s);
        QVERIFY(SessionData::isLoaded());

        student().loadFromXML(TestXml("<StudentData AccountId='815' NVQMV='2' NVLicenseClasses='1'/>"));
        QCOMPARE(SessionData::settings().localNVQMVIdentifier(), u"815.NV.2.0.1"_s);
        QCOMPARE(SessionData::settings().localQMVIdentifier(), u"815.12.3.4294967292"_s);
        QVERIFY(student().hasBrindleCheck() && !student().hasTarnwick());
    }

    /// Runs are kept and sent by account.
    void withoutAnAccountThereAreNoStudentData()
    {
        const PracticeSession session;
        student().cleanup();
        for (const char *account : {"", "AccountId=''", "AccountId='0'", "AccountId='x'"}) {
            student().loadFromXML(TestXml("<StudentData QMV='1' "_ba + account + "/>"));
            QVERIFY(!student().isDataLoaded());
        }
    }

    /// Loaded means: the settings, and the learning state of each product.
    void isLoadedWithItsProducts()
    {
        const PracticeSession session;
        student().loadFromXML(TestXml("<StudentData AccountId='1' QMV='1'/>"));
        TestDataCache::get().setLoadedQMVIdentifier(SessionData::settings().localQMVIdentifier());
        loadCards(Enum::PRODUCT_TARNWICK, 0);
        QVERIFY(!student().isLoaded());
        loadSettings();
        QVERIFY(student().isLoaded());
        SessionData::getFlashCardByProductId(Enum::PRODUCT_TARNWICK).cleanup();
        QVERIFY(!student().isLoaded());
        loadExams(0, 0);
        QVERIFY(student().isLoaded());

        student().loadFromXML(TestXml("<StudentData AccountId='1' NVQMV='1'/>"));
        TestDataCache::get().setLoadedNVQMVIdentifier(SessionData::settings().localNVQMVIdentifier());
        QVERIFY(student().isLoaded());
        SessionData::applicationFeatures().loadFromXML(
            TestXml("<L><F Key='NVApplicationType' Value='BGQ'/></L>"));
        QVERIFY(!student().isLoaded());
        loadCards(Enum::PRODUCT_BGQ, 0);
        QVERIFY(student().isLoaded());
    }

    void addsPracticeTimes()
    {
        const PracticeSession session; // on Monday, 13 May 2024, at noon
        const PracticeTimeSummary &time = student().practiceTime();
        QCOMPARE(time.practiceDays(), 0.0);
        const QByteArray days =
            "<PracticeTimeSummary><D Date='11.05.2024' Time='100'/><D Date='13.05.2024' Time='600'/>"
            "</PracticeTimeSummary>";
        student().loadFromXML(TestXml("<StudentData AccountId='7'>" + days + "</StudentData>"));
        for (const char *seconds : {"90", "30"}) {
            student().applyPracticeData(*PracticeData::fromXML(
                TestXml("<Questions Timestamp='1715594400000'><Question QuestionId='1' TimeUsed='" +
                        QByteArray(seconds) + "'/></Questions>")));
        }
        QCOMPARE(time.today(), 720.0);
        QCOMPARE(time.week(), 720.0);
        QCOMPARE(time.total(), 820.0);
        QCOMPARE(time.practiceDays(), 2.5);

        // Data without practice times keep them, a log-off does not.
        student().loadFromXML(TestXml("<StudentData AccountId='7'/>"));
        QCOMPARE(time.total(), 820.0);
        student().cleanup();
        QCOMPARE(time.total(), 0.0);
    }

    void weeksEndOnSunday()
    {
        PracticeSession session;
        session.wait(std::chrono::days(6)); // Sunday, 19 May
        student().loadFromXML(TestXml(
            "<StudentData AccountId='7'><PracticeTimeSummary><D Date='12.05.2024' Time='1'/><D "
            "Date='13.05.2024' "
            "Time='20'/>"
            "<D Date='19.05.2024' Time='300'/><D Date='20.05.2024' Time='4000'/></PracticeTimeSummary>"
            "</StudentData>"));
        const PracticeTimeSummary &time = student().practiceTime();
        QCOMPARE(time.today(), 4300.0); // the clock may have been set back since
        QCOMPARE(time.week(), 4320.0);
        QCOMPARE(time.total(), 4321.0);
    }

    void trafficLight_data()
    {
        QTest::addColumn<int>("learned");
        QTest::addColumn<int>("passed");
        QTest::addColumn<int>("failed");
        QTest::addColumn<double>("status");
        QTest::addColumn<QString>("light");
        const auto row = [](const char *name, int learned, int passed, int failed, double status,
                            const QString &light) {
            QTest::newRow(name) << learned << passed << failed << status << light;
        };
        row("nothing done", 0, 0, 0, 0, u"red"_s);
        row("at the limit", 49, 0, 0, 49, u"red"_s);
        row("above the limit", 50, 0, 0, 50, u"yellow"_s);
        row("ready", 47, 10, 0, 97, u"green"_s);
        row("not all learned", 46, 10, 0, 96, u"yellow"_s);
        row("too few exams", 50, 9, 0, 99, u"yellow"_s);
        row("an exam long ago was failed", 50, 10, 1, 100, u"green"_s);
    }

    void trafficLight()
    {
        const PracticeSession session;
        QFETCH(int, learned);
        QFETCH(int, passed);
        QFETCH(int, failed);
        loadSettings();
        loadCards(Enum::PRODUCT_TARNWICK, learned);
        loadExams(passed, failed);
        QTEST(student().totalStatus(), "status");
        const QString light = student().statusGreen()    ? u"green"_s
                              : student().statusYellow() ? u"yellow"_s
                                                         : u"red"_s;
        QTEST(light, "light");
    }

    void daysUntilALevelIsDone_data()
    {
        QTest::addColumn<int>("open");
        QTest::addColumn<QString>("text");
        QTest::addColumn<QString>("date");
        const QString days = u"[Forecast.DaysRemaining]"_s;
        QTest::newRow("within the day") << 2 << days << u"13.05.2024"_s;
        QTest::newRow("one day") << 4 << u"[Forecast.DaysRemaining.One]"_s << u"14.05.2024"_s;
        QTest::newRow("halves count as a day") << 27 << days << u"26.05.2024"_s;
        QTest::newRow("more than a year") << 53 << QString() << QString();
    }

    /// Of 54 questions some are open. The student has practised for twelve days and a half.
    void daysUntilALevelIsDone()
    {
        const PracticeSession session;
        SessionData::stringTable().setActiveLanguageKey(u"DE"_s);
        QFETCH(int, open);
        student().loadFromXML(
            TestXml("<StudentData AccountId='7'><PracticeTimeSummary><D Date='01.05.2024' Time='1'/>"
                    "</PracticeTimeSummary></StudentData>"));
        loadSettings();
        loadCards(Enum::PRODUCT_TARNWICK, 49); // the last one is open, and belongs to the second step
        SessionData::getTopicTreeByProductId(Enum::PRODUCT_TARNWICK)
            .loadTopicTreeFromXML(TestXml("<T><Topic TopicId='1'><Question QuestionId='10'/>"
                                          "<Question QuestionId='59'/></Topic></T>"));
        QByteArray list;
        for (int i = 1; i < open; ++i)
            list += "<Question QuestionId='" + QByteArray::number(i <= 48 ? 10 + i : i - 48) + "'/>";
        SessionData::guidedLearnPath().loadDataFromXML(
            TestXml("<P><S QuestionCount='54'>" + list +
                    "</S><S LearnPathStepIndex='1'><LearnPathStepTopic TopicId='1'/></S></P>"));
        QTEST(student().getForecastRemainingDaysText(0), "text");
        QTEST(student().getForecastDateText(0), "date");
        QVERIFY(student().getForecastDateText(3).isNull());

        // With each answer the forecast is a new one.
        SessionData::guidedLearnPath().cleanup();
        student().applyPracticeData(PracticeData(1, Enum::PRACTICE_Topic));
        QVERIFY(student().getForecastDateText(0).isNull());
    }

    /// After the guided learning path only exams are missing.
    void examsUntilTheLightIsGreen_data()
    {
        QTest::addColumn<int>("learned");
        QTest::addColumn<int>("passed");
        QTest::addColumn<int>("failed");
        QTest::addColumn<bool>("shown");
        QTest::addColumn<double>("count");
        QTest::newRow("two more") << 50 << 9 << 1 << true << 2.0;
        QTest::newRow("too many") << 10 << 5 << 5 << false << std::numeric_limits<double>::max();
        QTest::newRow("too few so far") << 50 << 9 << 0 << false << 1.0;
        QTest::newRow("green already") << 50 << 10 << 0 << false << 1.0;
    }

    void examsUntilTheLightIsGreen()
    {
        const PracticeSession session;
        QFETCH(int, learned);
        QFETCH(int, passed);
        QFETCH(int, failed);
        loadSettings();
        loadCards(Enum::PRODUCT_TARNWICK, learned);
        // The newest were taken with errors.
        QByteArray exams;
        for (int i = 0; i < failed + passed; ++i)
            exams += "<E><C WrongCount='0' Result='1' WrongValueSum='" + QByteArray(i < failed ? "8" : "0") +
                     "' TotalWrongValueSum='20'/></E>";
        SessionData::examSimulationStatistic().loadFromXML(TestXml("<L>" + exams + "</L>"));
        SessionData::guidedLearnPath().loadDataFromXML(TestXml("<P CurrentStepIndex='9'/>"));
        QTEST(student().showForecast(), "shown");
        QTEST(student().countExamToStatusGreen(), "count");
    }

    void aFailedExamMustNotBeAmongTheNewestTen()
    {
        const PracticeSession session;
        loadSettings();
        loadCards(Enum::PRODUCT_TARNWICK, 50);
        QByteArray exams;
        for (int day = 20; day > 8; --day)
            exams += "<E Date='" + QByteArray::number(day) + ".04.2024 10:00'><C WrongCount='0' Result='" +
                     (day == 12 ? "0" : "1") + "' TotalWrongValueSum='20'/></E>";
        SessionData::examSimulationStatistic().loadFromXML(TestXml("<L>" + exams + "</L>"));
        QCOMPARE(student().countExamToStatusGreen(), 2.0);
    }

    void opensTheEvaluations_data()
    {
        QTest::addColumn<bool>("enabled");
        QTest::newRow("evaluations on") << true;
        QTest::newRow("evaluations off") << false;
    }

    /// The third one opens thirty days after the second one, and the device reminds of it.
    void opensTheEvaluations()
    {
        static Device device;
        StatusManager::instance().setNotification(device);
        PracticeSession session;
        QFETCH(bool, enabled);
        loadSettings("<S Key='Eval.Enabled' Value='"_ba + (enabled ? "true" : "false") + "'/>");
        loadCards(Enum::PRODUCT_TARNWICK, 50);
        const SettingContainer &settings = SessionData::settings();
        QVERIFY(!settings.evalShowTopic2);
        loadExams(10, 0);
        FrameClock::instance().advance(4);
        QVERIFY(settings.evalShowTopic2 && !settings.evalShowTopic3);
        const QDateTime unlockDate(QDate(2024, 6, 12), QTime(12, 0));
        QCOMPARE(settings.evalTopic3UnlockDate(), unlockDate);
        QCOMPARE(device.reminder, enabled ? unlockDate : QDateTime());

        session.wait(std::chrono::days(30));
        loadExams(11, 0);
        FrameClock::instance().advance(4);
        QVERIFY(settings.evalShowTopic3);
        QVERIFY(FrameClock::instance().isIdle()); // one change does not lead to the next for ever
    }

    void practicalTraining()
    {
        const PracticeSession session;
        student().loadFromXML(
            TestXml("<StudentData AccountId='7'><SearchPictureStatus CorrectCount='2' TotalCount='3'/>"
                    "<PerceptionQuestionStatus CorrectCount='1' TotalCount='8'/></StudentData>"));
        QCOMPARE(student().praxisPercentage(), 0.0);
        SessionData::applicationFeatures().loadFromXML(
            TestXml("<L><F Key='Interactive.PracticalModules' Value='true'/>"
                    "<F Key='Interactive.PerceptionQuestions' Value='true'/></L>"));
        QCOMPARE(student().practicalModuleCorrectPercentage(), 67.0);
        QCOMPARE(student().perceptionQuestionCorrectPercentage(), 13.0);
        QCOMPARE(student().praxisPercentage(), 40.0);
        QVERIFY(!qIsFinite(student().practicalPackageCorrectPercentage()));
        // Of nothing, nothing is done.
        SessionData::applicationFeatures().set(u"Interactive.PracticalPackages"_s, u"true"_s);
        QCOMPARE(student().praxisPercentage(), 26.0);
    }
};

QTEST_GUILESS_MAIN(TestStudent)
#include "tst_Student.moc"
