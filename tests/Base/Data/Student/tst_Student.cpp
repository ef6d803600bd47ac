#include <QTest>

#include "Enum.h"
#include "ExamSimulationStatistic.h"
#include "PracticeSession.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "Student.h"

using namespace Qt::StringLiterals;

namespace {

Student &student()
{
    return SessionData::student();
}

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

    void theTrafficLightJoinsFlashCardsAndExams()
    {
        const PracticeSession session;
        const auto loadExams = [](const QByteArray &last) {
            const QByteArray passed = "<E><C WrongCount='0' Result='1' TotalWrongValueSum='30'/></E>";
            SessionData::examSimulationStatistic().loadFromXML(
                TestXml("<L>" + passed.repeated(30) + last + "</L>"));
        };
        const auto weighFlashCards = [](const QString &percent) {
            SessionData::settings().set(u"Student.FlashCardStatusPercent"_s, percent);
            return student().totalStatus();
        };
        loadExams({});
        QCOMPARE(weighFlashCards(u"100"_s), 0);
        QVERIFY(!student().statusGreen());
        QCOMPARE(weighFlashCards(u"50"_s), 50);
        QCOMPARE(weighFlashCards(u"0"_s), 100);
        QVERIFY(student().statusGreen());
        loadExams("<E><C WrongCount='9' Result='0' TotalWrongValueSum='30'/></E>");
        QCOMPARE(student().totalStatus(), 100);
        QVERIFY(!student().statusGreen());
    }

    void addsPracticeTimes()
    {
        const PracticeSession session; // on Monday, 13 May 2024, at noon
        const PracticeTimeSummary &time = student().practiceTime();
        QCOMPARE(time.practiceDays(), 0.0);
        const QByteArray days =
            "<PracticeTimeSummary><D Date='11.05.2024' Time='100'/><D Date='13.05.2024' Time='600'/>"
            "</PracticeTimeSummary>";
        student().loadFromXML(TestXml("<StudentData>" + days + "</StudentData>"));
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
        student().loadFromXML(TestXml("<StudentData/>"));
        QCOMPARE(time.total(), 820.0);
        student().cleanup();
        QCOMPARE(time.total(), 0.0);
    }
};

QTEST_GUILESS_MAIN(TestStudent)
#include "tst_Student.moc"
