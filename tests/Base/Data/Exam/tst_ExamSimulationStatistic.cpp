/*
 * Checks how exam runs and the service's result lists turn into verdicts, counts, quotas and a
 * learning status. Small helpers build the XML of classes, runs and service entries; the tests
 * parse it, convert runs directly or feed them to the one statistic that SessionData holds, and
 * compare. That statistic is shared, so each test opens a PracticeSession before it uses it. A run
 * reaches it only once a service list was loaded, even if that list is empty.
 */
#include <QTest>

#include "Enum.h"
#include "ExamModelContainer.h"
#include "ExamSimulationCompilation.h"
#include "ExamSimulationStatistic.h"
#include "IQuestion.h"
#include "PracticeSession.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"

#include <cmath>

using namespace Qt::StringLiterals;

namespace {

ExamSimulationStatistic &statistic()
{
    return SessionData::examSimulationStatistic();
}

/// A class of an exam with questions that it asks.
QByteArray examClass(const QByteArray &key, int bit, const QList<int> &questions,
                     const QByteArray &attributes = {})
{
    // The limit of 10 is what the rows of passRules play against: 9 points pass, 11 fail. The row
    // "no limit" cuts out exactly this spelling, so both have to change together.
    QByteArray element = "<C LicenseClassKey='" + key + "' LicenseClass='" + QByteArray::number(bit) +
                         "' WrongValue='10' " + attributes + ">";
    for (const qint64 id : questions)
        element += "<Q QuestionId='" + QByteArray::number(id) + "'/>";
    return element + "</C>";
}

/// An exam in which the simple questions (3 points each) were answered as told: r right, w wrong, - not at
/// all. Question 1, worth 5 points, is r or w as well.
std::shared_ptr<PracticeData> take(const QByteArray &classes, const QMap<int, char> &answers,
                                   const QByteArray &attributes = {}, const QByteArray &examAttributes = {})
{
    QByteArray questions;
    for (const auto &[id, answer] : answers.asKeyValueRange()) {
        // A question stays unanswered by being left out of the map; any letter but r writes a
        // wrong answer.
        const QByteArray given =
            id == PracticeSession::Choice
                ? (answer == 'r' ? "SingleChoiceAnswer='4'" : "SingleChoiceAnswer='1'")
                : (answer == 'r' ? "MultipleChoiceAnswer='1'" : "MultipleChoiceAnswer='2'");
        questions += "<Question QuestionId='" + QByteArray::number(id) + "'><V IsLatestAnswered='1' " +
                     given + "/></Question>";
    }
    return PracticeData::fromXML(
        TestXml("<Questions ProductId='1' PracticeType='4' Timestamp='1715594400000' " + attributes +
                "><Exam ExamSimulationId='e-1' LicenseClasses='4' " + examAttributes + ">" + classes +
                "</Exam>" + questions + "</Questions>"));
}

/// An entry of the service with so many of 30 error points.
QByteArray entry(const QByteArray &id, int points, int result, const QByteArray &attributes = {})
{
    // The id also ends the time, so it has to be one digit, and a higher id is a later exam: 3
    // becomes 10:03, after 1 at 10:01.
    return "<E ExamSimulationId='" + id + "' Date='01.05.2024 10:0" + id + "' " + attributes +
           "><C WrongCount='1' Result='" + QByteArray::number(result) + "' WrongValueSum='" +
           QByteArray::number(points) + "' TotalWrongValueSum='30'/></E>";
}

} // namespace

class TestExamSimulationStatistic : public QObject
{
    Q_OBJECT

private slots:
    void passRules_data()
    {
        using Answers = QMap<int, char>;
        QTest::addColumn<QByteArray>("classes");
        QTest::addColumn<Answers>("answers");
        QTest::addColumn<int>("result");
        QTest::addColumn<bool>("hardQuestionsRule");

        const QByteArray basic = examClass("G", 8192, {10, 11});
        const QByteArray b = examClass("B", 4, {12, 13, 1});
        const auto row = [](const char *name, const QByteArray &classes, const Answers &answers, int result,
                            bool hard = false) {
            QTest::newRow(name) << classes << answers << result << hard;
        };
        const Answers right{{10, 'r'}, {11, 'r'}, {12, 'r'}, {13, 'r'}, {1, 'r'}};
        const auto but = [&right](const Answers &wrong) {
            Answers answers = right;
            answers.insert(wrong);
            return answers;
        };
        row("all right", basic + b, right, Enum::EXAMRESULT_Passed);
        row("9 points", basic + b, but({{10, 'w'}, {11, 'w'}, {12, 'w'}}), Enum::EXAMRESULT_Passed);
        // 3 + 3 points from the basic part and 5 from class B make 11. Neither part alone exceeds
        // 10, so only their sum can fail the exam.
        row("the basic knowledge counts for the class", basic + b, but({{10, 'w'}, {11, 'w'}, {1, 'w'}}),
            Enum::EXAMRESULT_NotPassed);
        // Questions 10, 11 and 1 are missing from the map and cost 3 + 3 + 5 = 11 points.
        row("what is not answered is wrong", basic + b, {{12, 'r'}, {13, 'r'}}, Enum::EXAMRESULT_NotPassed);
        // Question 1 is unanswered in both parts. That is 5 + 5 = 10 points, not above the limit,
        // so it is the rule on hard questions that fails the exam.
        row("two questions of 5 points", examClass("G", 8192, {1}) + examClass("B", 4, {1, 10}), {{10, 'r'}},
            Enum::EXAMRESULT_NotPassed, true);
        row("one class passed, one not", b + examClass("A", 1, {14, 15, 16, 17}),
            {{12, 'r'}, {13, 'r'}, {1, 'r'}}, Enum::EXAMRESULT_PartlyPassed);
        row("the service's own verdict", examClass("B", 4, {12}, "Result='0'"), {{12, 'r'}},
            Enum::EXAMRESULT_NotPassed);
        // Four unanswered questions cost 12 points, but without WrongValue there is no limit to
        // exceed.
        row("no limit", examClass("B", 4, {12, 13, 14, 15}).replace("WrongValue='10'", ""), {},
            Enum::EXAMRESULT_Passed);
    }

    void passRules()
    {
        const PracticeSession session;
        QFETCH(QByteArray, classes);
        using Answers = QMap<int, char>;
        QFETCH(Answers, answers);
        const auto result =
            ExamSimulationResult::fromPracticeData(*take(classes, answers, "Completed='true'"));
        QTEST(result.result(), "result");
        QTEST(result.classResults.last().hardQuestionsRule, "hardQuestionsRule");
        // The timestamp in take() is 10:00 UTC on 13 May 2024. Noon is local time two hours ahead,
        // so the check depends on the time zone in force.
        QCOMPARE(result.date + u' ' + result.time, u"13.05.2024 12:00"_s);
    }

    // Judges one run under two model types. The model is looked up when the result is made, not
    // when the run is read, so the same run gives another verdict after another model was loaded.
    void countsByTheModel()
    {
        const PracticeSession session;
        const auto load = [](const QByteArray &type) {
            SessionData::examModelContainer().loadFromXML(
                TestXml("<L><M ExamModelId='7' MaxErrorCount='3' ExamModelTypeId='" + type + "'/></L>"));
        };
        const auto run = take(examClass("B", 4, {10, 11, 12}), {{10, 'w'}, {11, 'r'}}, "Completed='true'",
                              "ExamModelId='7'");
        // The student looked at it and went on.
        run->provideQuestion(12).setTimeUsed(1);
        // The catalogue's question may hold the answer of another run by now.
        PracticeSession::answer(PracticeSession::question(10)->currentVariant(), u"123"_s);

        load("1");
        auto result = ExamSimulationResult::fromPracticeData(*run);
        // Type 1 allows for 3 errors in each question, 9 in all. Questions 10 and 12 together make
        // 5, over MaxErrorCount 3. Type 2 below counts whole questions: 2 of 3, within the same
        // limit.
        QCOMPARE(result.wrongValueSum(), 2.0 + 3.0);
        QCOMPARE(result.totalWrongValueSum(), 9.0);
        QCOMPARE(result.result(), int(Enum::EXAMRESULT_NotPassed));
        load("2");
        result = ExamSimulationResult::fromPracticeData(*run);
        QCOMPARE(result.wrongValueSum(), 2.0);
        QCOMPARE(result.totalWrongValueSum(), 3.0);
        QCOMPARE(result.result(), int(Enum::EXAMRESULT_Passed));
    }

    // The exam has two parts: class A, then class B with A as its base. Only classes of completed
    // parts are listed, and applying the same run again updates its entry, so the count stays at
    // 1.
    void listsOnlyPartsThatWereTaken()
    {
        const PracticeSession session;
        const QByteArray classes =
            examClass("A", 1, {10, 11, 12, 13}) +
            examClass("B", 4, {14}, "ExamSimulationPartIndex='1' BaseLicenseClasses='1'");
        statistic().loadFromXML(TestXml("<S/>"));
        const auto run = take(classes, {});
        statistic().applyPracticeData(*run);
        QCOMPARE(statistic().countExam(), 0);

        run->exam()->completePart();
        statistic().applyPracticeData(*run);
        QCOMPARE(statistic().countExam(), 1);
        QCOMPARE(statistic().resultList().first().classResults.size(), 1);
        // The four questions of A are unanswered and cost 12 points, over the limit of 10.
        QVERIFY(!statistic().resultList().first().baseClassesPassed);

        run->exam()->startNextPart();
        run->exam()->completePart();
        run->setCompleted(true);
        statistic().applyPracticeData(*run);
        QCOMPARE(statistic().countExam(), 1);
        QCOMPARE(statistic().resultList().first().classResults.size(), 2);
    }

    void readsTheServicesResults()
    {
        const PracticeSession session;
        QVERIFY(!statistic().isLoaded());
        statistic().applyPracticeData(*take(examClass("B", 4, {10}), {}, "Completed='true'"));
        QVERIFY(statistic().resultList().isEmpty());

        // The counts on E are those of the basic knowledge, kept apart from the classes. 'True' is
        // accepted with a capital, an empty HardQuestionsRule counts as set because the attribute
        // is there, and the second C, which has a verdict but no counts, is left out of the
        // classes.
        statistic().loadFromXML(TestXml("<S><E ExamSimulationId='a' Date='02.05.2024 09:30' "
                                        "LicenseClassesKey='MOFA' BaseClassPassed='True' WrongCount='2'"
                                        " CorrectCount='5' WrongValueSum='6'><C WrongCount='1' "
                                        "NotAnsweredCount='3' WrongValueSum='4' HardQuestionsRule=''/>"
                                        "<C Result='1'/></E>" +
                                        entry("1", 0, 1, "Flags='1'") + "</S>"));
        // Forced exams join the list instead of replacing it: 2 + 2 = 4 results. Number 3 at 10:03
        // passed and is later than number 2, which failed, so the last forced exam is a pass.
        statistic().loadForcedExamFromXML(TestXml("<S>" + entry("2", 0, 0) + entry("3", 0, 1) + "</S>"));
        QVERIFY(statistic().isLoaded());
        const auto results = statistic().resultList();
        QCOMPARE(results.size(), 4);
        const ExamSimulationResult &newest = results.first();
        QCOMPARE(newest.date + u'|' + newest.time, u"02.05.2024|09:30"_s);
        QVERIFY(newest.isOldMofa && newest.baseClassesPassed && newest.basicKnowledgeResult);
        QCOMPARE(newest.classResults.size(), 1);
        QVERIFY(newest.classResults.first().hardQuestionsRule);
        // Basic knowledge and class are added up: 6 + 4 points, and below 2 + 5 + 1 + 3 = 11
        // questions, unanswered ones included.
        QCOMPARE(newest.wrongValueSum(), 10.0);
        QCOMPARE(newest.totalCount(), 11);
        QCOMPARE(statistic().countMockExam(), 1);
        QVERIFY(statistic().lastForcedExamPassed());
    }

    void status()
    {
        const PracticeSession session;
        QCOMPARE(statistic().status(), 0.0);
        statistic().loadFromXML(TestXml("<S>" + entry("1", 6, 1) + "</S>"));
        // The newest 15 exams weigh 15, 14 and so on down to 1, in sum 120. An exam with 6 of 30
        // error points is worth 80, and 80 * 15 / 120 = 10.
        QCOMPARE(statistic().status(), 10.0);
        QCOMPARE(statistic().calculateStatus(15), 100.0);
        // The argument puts perfect exams in front. Fourteen of them take the weights 15 to 2,
        // that is 119 * 100 = 11900, and leave weight 1 for the real one with its 80. Fifteen push
        // it out.
        QCOMPARE(statistic().calculateStatus(14), (11900.0 + 80) / 120);
        // An inactive result uses up its weight; one without points does not.
        statistic().loadFromXML(TestXml("<S>" + entry("2", 0, 1, "InactiveSince='x'") +
                                        entry("3", 0, 1).replace("TotalWrongValueSum='30'", "") +
                                        entry("1", 0, 1) + "</S>"));
        // From the newest on: entry 3 has no total and is skipped, inactive entry 2 takes weight
        // 15 and adds nothing, entry 1 adds 14 * 100.
        QCOMPARE(statistic().status(), 1400.0 / 120);
    }

    void theLastTenExams_data()
    {
        // Each letter is an exam, the newest first: 1 passed, 0 failed, p partly passed.
        QTest::addColumn<QByteArray>("results");
        QTest::addColumn<bool>("passed");
        QTest::newRow("nine") << QByteArray("111111111") << false;
        QTest::newRow("ten, one of them partly") << QByteArray("1111p11111") << true;
        QTest::newRow("eleven, the oldest failed") << QByteArray("11111111110") << true;
        QTest::newRow("eleven, the last but one failed") << QByteArray("11111111101") << false;
    }

    void theLastTenExams()
    {
        const PracticeSession session;
        QFETCH(QByteArray, results);
        QByteArray entries;
        for (const char result : std::as_const(results)) {
            // The number of entries written so far is taken from 30, so each exam lies a day
            // before the last one: 30.05., 29.05. and on. Days keep two digits for up to 21 exams.
            entries += "<E Date='" + QByteArray::number(30 - entries.count("<E ")) +
                       ".05.2024 10:00'><C WrongCount='0' Result='" + QByteArray(result == '0' ? "0" : "1") +
                       "'/>" + (result == 'p' ? "<C WrongCount='0' Result='0'/>" : "") + "</E>";
        }
        statistic().loadFromXML(TestXml("<S>" + entries + "</S>"));
        QTEST(statistic().hasLast10ExamsPassed(), "passed");
        // Those to come push the old ones out.
        QVERIFY(statistic().hasLast10ExamsPassed(1));
    }

    void quotas()
    {
        const PracticeSession session;
        SettingContainer &settings = SessionData::settings();
        statistic().loadFromXML(TestXml("<S>" + entry("1", 0, 1) + entry("2", 0, 0) + "</S>"));
        statistic().loadForcedExamFromXML(TestXml("<S>" + entry("3", 0, 1) + "</S>"));
        QCOMPARE(statistic().countPassedExam(), 1);
        QVERIFY(std::isinf(statistic().countRemainingExam()));
        settings.set(u"General.ExamSimulationCount"_s, u"1"_s);
        QCOMPARE(statistic().countRemainingExam(), 0.0);
        QCOMPARE(statistic().countRemainingMockExam(), 10.0);

        QCOMPARE(statistic().countRemainingForcedExam(), 0);
        settings.set(u"Student.ForceExam"_s, u"true"_s);
        // ForceExam alone still asks for one exam although a forced one is listed. With a count of
        // 3 that one is subtracted: 3 - 1 = 2.
        QCOMPARE(statistic().countRemainingForcedExam(), 1);
        settings.set(u"Student.ForcedExamCount"_s, u"3"_s);
        QCOMPARE(statistic().countRemainingForcedExam(), 2);
        StatusManager::instance().setOfflineMode(true);
        QCOMPARE(statistic().countRemainingForcedExam(), 0);
    }
};

QTEST_GUILESS_MAIN(TestExamSimulationStatistic)
#include "tst_ExamSimulationStatistic.moc"
