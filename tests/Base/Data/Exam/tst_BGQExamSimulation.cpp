/*
 * Checks how BGQ exams are composed from rules, scored, listed and counted against the number
 * allowed. The helpers feed small XML texts into the containers that SessionData shares, and the
 * tests read the outcome back from there. Composing needs the student, the question catalogue, the
 * topic tree and the rules before an exam is created. Scoring needs only the four questions of
 * loadExamQuestions and a finished practice built by takeExam. Because the containers are shared,
 * each test makes a PracticeSession first and then loads what it needs itself.
 */
#include <QTest>

#include "BGQExamSimulationStatistic.h"
#include "Enum.h"
#include "ExamSimulationCompilation.h"
#include "ExamTemplate.h"
#include "MCQuestionVariant.h"
#include "PracticeDataContainer.h"
#include "PracticeSession.h"
#include "QuestionCacheContainer.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "Student.h"
#include "TopicTreeContainer.h"

using namespace Qt::StringLiterals;

namespace {

const QuestionCacheContainer &catalogue()
{
    return SessionData::getQuestionsByProductId(Enum::PRODUCT_BGQ);
}

BGQExamSimulationStatistic &statistic()
{
    return SessionData::bGQ_ExamSimulationStatistic();
}

/// Places of a question that no exam may ask, by id.
enum Barred { Numeric = 901, OtherClass, InTwoTopics, InNoTopic, OnlyLimited, WithoutRule };

/// A catalogue of choice and open questions with 1 to 4 points in groups of three, and the questions above.
void loadCatalogue()
{
    // questions collects the flat catalogue, while first and second collect references for the
    // topic tree: topic 11 gets the odd ids, topic 2 the even ones.
    QByteArray questions, first, second;
    // Does two things at once: it appends the question to the catalogue and returns a reference to
    // it, which the caller puts into a topic or drops.
    const auto add = [&questions](int id, int type, int points, int classes, int group = 0) {
        questions += "<Q QuestionId='" + QByteArray::number(id) + "' Type='" + QByteArray::number(type) +
                     "' BGQPoints='" + QByteArray::number(points) + "' LicenseClasses='" +
                     QByteArray::number(classes) + "' QuestionGroupId='" + QByteArray::number(group) + "'/>";
        return "<Question QuestionId='" + QByteArray::number(id) + "'/>";
    };
    // The remainder of id by 4 sets type and points together: 0 gives type 0 with 1 point, 1 gives
    // type 1 with 2 points, 2 and 3 give type 3 with 3 and 4 points. The 120 questions thus hold
    // 300 points, 90 of them in choice questions. Ids 3, 4 and 5 share group 2; only the first and
    // the last group are smaller.
    for (int id = 1; id <= 120; ++id)
        (id % 2 ? first : second) += add(id, id % 4 < 2 ? id % 4 : 3, 1 + id % 4, 3, 1 + id / 3);
    first += add(Numeric, 2, 1, 3) + add(OtherClass, 0, 1, 4);
    // This one reference is put into topic 11 and into topic 2, which both have a constraint.
    const QByteArray twice = add(InTwoTopics, 0, 1, 3);
    // Goes into topic 12, which has no constraint of its own. It lies below topic 1, whose
    // constraint does no more than limit the points.
    const QByteArray onlyLimited = add(OnlyLimited, 0, 1, 3);
    const QByteArray withoutRule = add(WithoutRule, 0, 1, 3);
    // The returned reference is dropped, so the question is in the catalogue but in no topic.
    add(InNoTopic, 0, 1, 3);
    SessionData::getQuestionsByProductId(Enum::PRODUCT_BGQ).loadFromXML(TestXml("<L>" + questions + "</L>"));
    SessionData::getTopicTreeByProductId(Enum::PRODUCT_BGQ)
        .loadTopicTreeFromXML(TestXml("<T><Topic TopicId='1'><Topic TopicId='11'>" + first + twice +
                                      "</Topic><Topic TopicId='12'>" + onlyLimited +
                                      "</Topic></Topic><Topic TopicId='2'>" + second + twice +
                                      "</Topic><Topic TopicId='3'>" + withoutRule + "</Topic></T>"));
}

/// Of topic 1 only topic 11 may be asked, with no more than 24 points.
void loadRules(int maxPoints)
{
    SessionData::bGQ_ExamSimulation().loadFromXML(TestXml(
        "<L><R LicenseClassId='2' LicenseClasses='1'/>"
        "<R LicenseClassId='1' LicenseClasses='3' Description='Lkw' TimeLimit='90' MaxPoints='" +
        QByteArray::number(maxPoints) +
        "'><TopicConstraints><TopicConstraint TopicId='1' SumPoints='24' RestrictedByPointsOnly='True'/>"
        "<TopicConstraint TopicId='11'/><TopicConstraint TopicId='2'/></TopicConstraints></R>"
        "<R LicenseClassId='3' LicenseClasses='4'/></L>"));
}

// One try may fail where the next succeeds, so CreateExamError is caught and the call repeated.
// The 21st failure, at attempt 20, is thrown on, which keeps rules that cannot be met from looping
// forever. Other exceptions leave at once.
std::shared_ptr<ExamSimulationCompilation> createExam()
{
    for (int attempt = 0;; ++attempt) {
        try {
            return SessionData::bGQ_ExamSimulation().createExam(1);
        } catch (const CreateExamError &) {
            if (attempt == 20)
                throw;
        }
    }
}

/// An exam that asks two choice questions of 10 and 4 points, and two open ones of 10 points each.
std::shared_ptr<PracticeData> takeExam(const QByteArray &answers, int kind = Enum::PRACTICE_ExamSimulation,
                                       const QByteArray &id = "x")
{
    // The code of the id's first character is added to the timestamp as milliseconds, 120 for 'x'
    // and 122 for 'z', so exams with different letters also differ in time. The id must therefore
    // not be empty. Question 77 is unknown to loadExamQuestions and must add nothing to the total.
    return PracticeData::fromXML(
        TestXml("<Questions ProductId='2' Timestamp='" + QByteArray::number(1715594400000 + id.front()) +
                "' Completed='true' PracticeType='" + QByteArray::number(kind) + "'>" + answers +
                "<Exam ExamSimulationId='" + id +
                "' PointLimit='17.5' Label='Lkw'><C><Q QuestionId='1'/><Q QuestionId='2'/>"
                "<Q QuestionId='3' InstructorRating='0'/><Q QuestionId='4'/><Q QuestionId='77'/></C></Exam>"
                "</Questions>"));
}

QByteArray answer(int id, const QByteArray &attributes)
{
    // The attributes are pasted in as they stand, so they have to be valid XML with quoted values.
    return "<Question QuestionId='" + QByteArray::number(id) + "'><V IsLatestAnswered='1' " + attributes +
           "/></Question>";
}

void loadExamQuestions()
{
    // WrongValue is what a question is worth: 10 + 4 + 10 + 10 = 34, the total that scores()
    // expects. Read as bits, MultipleChoiceAnswers='3' means two right answers, so the answer 1
    // ticks only one of them.
    SessionData::getQuestionsByProductId(Enum::PRODUCT_BGQ)
        .loadFromXML(TestXml(
            "<L><Q QuestionId='1' Type='0' WrongValue='10' AnswerCount='3' SingleChoiceAnswers='1'/>"
            "<Q QuestionId='2' Type='1' WrongValue='4' AnswerCount='3' MultipleChoiceAnswers='3'/>"
            "<Q QuestionId='3' Type='3' WrongValue='10'/><Q QuestionId='4' Type='3' WrongValue='10'/></L>"));
}

} // namespace

class TestBGQExamSimulation : public QObject
{
    Q_OBJECT

private slots:
    void composesByTheRules_data()
    {
        QTest::addColumn<QByteArray>("material");
        QTest::addColumn<int>("maxPoints");
        QTest::addColumn<int>("choicePoints");
        // Choice questions make up 20 of 40 points here and 35 of 50 in the next row. With 0
        // points an exam is still created, but it holds no question, as each is worth at least one
        // point.
        QTest::newRow("old material: halves") << QByteArray("5") << 40 << 20;
        QTest::newRow("new material: 70 percent") << QByteArray("6") << 50 << 35;
        QTest::newRow("nothing to ask") << QByteArray("6") << 0 << 0;
    }

    void composesByTheRules()
    {
        const PracticeSession session;
        QFETCH(QByteArray, material);
        QFETCH(int, maxPoints);
        SessionData::student().loadFromXML(
            TestXml("<StudentData AccountId='7' NVLicenseClasses='3' NVQMV='" + material + "'/>"));
        loadCatalogue();
        loadRules(maxPoints);
        const auto rules = SessionData::bGQ_ExamSimulation().getValidExamCreationConstraints();
        // The student has classes 3. Read as bits, the rules for classes 1 and 3 overlap with
        // that, and the one for classes 4 does not.
        QCOMPARE(rules.size(), 2);

        // The questions may differ from exam to exam, so the limits are checked on twenty of them.
        for (int i = 0; i < 20; ++i) {
            const auto exam = createExam();
            QCOMPARE(exam->timeLimit(), 90);
            // The rules give no point limit, only the maximum; half of it is expected, 25 for 50
            // points.
            QCOMPARE(exam->pointLimit(), maxPoints / 2.0);
            QCOMPARE(exam->label(), u"Lkw"_s);
            int points = 0, choicePoints = 0, firstTopicPoints = 0;
            QHash<qint64, int> groups;
            for (const ExamClassQuestion &reference : exam->examClassList().front()->questionList()) {
                // Barred ids start at 901 and the others end at 120, so this one comparison
                // catches every barred question.
                QVERIFY2(reference.questionId < Numeric, qPrintable(QString::number(reference.questionId)));
                const auto question = catalogue().getQuestion(reference.questionId);
                const int value = int(question->bGQPoints());
                points += value;
                // Numeric questions were ruled out above, so whatever is not open is a choice
                // question.
                choicePoints += question->type() == Enum::QUESTIONTYPE_Open ? 0 : value;
                // Odd ids are those of topic 11, and their points count towards the 24 of topic 1
                // above it.
                firstTopicPoints += reference.questionId % 2 ? value : 0;
                // A group usually has three questions, so a third pick from it is possible and
                // would fail here. A new group starts at 0 in the hash.
                QVERIFY(++groups[question->questionGroupId()] <= 2);
            }
            QCOMPARE(points, maxPoints);
            QTEST(choicePoints, "choicePoints");
            QVERIFY(firstTopicPoints <= 24);
        }
    }

    void tellsWhenThereIsNoExam()
    {
        const PracticeSession session;
        SessionData::student().loadFromXML(
            TestXml("<StudentData AccountId='7' NVLicenseClasses='3' NVQMV='6'/>"));
        loadCatalogue();
        // The catalogue holds little more than 300 points, so 5000 cannot be reached. The
        // container is called directly below, without the retries of the helper.
        loadRules(5000);
        const auto &container = SessionData::bGQ_ExamSimulation();
        QVERIFY_THROWS_EXCEPTION(CreateExamError, container.createExam(1)); // too few questions
        loadRules(35);
        SessionData::getQuestionsByProductId(Enum::PRODUCT_BGQ).cleanup();
        QVERIFY_THROWS_EXCEPTION(CreateExamError, container.createExam(1));    // none at all
        QVERIFY_THROWS_EXCEPTION(std::runtime_error, container.createExam(2)); // not in its own rule

        // New rules replace the old ones at once.
        container.getValidExamCreationConstraints();
        // The call above has worked out the constraints of the former rules, so a list kept from
        // then would show up in the next check.
        SessionData::bGQ_ExamSimulation().loadFromXML(TestXml("<L><R LicenseClassId='1'/></L>"));
        QVERIFY(container.getValidExamCreationConstraints().isEmpty()); // a rule without classes is none
    }

    void scores_data()
    {
        QTest::addColumn<QByteArray>("answers");
        QTest::addColumn<double>("points");
        QTest::addColumn<int>("result");
        QTest::addColumn<int>("instructorResult");
        QTest::addColumn<double>("instructorPoints");

        const QByteArray right = answer(1, "SingleChoiceAnswer='1'");
        const QByteArray partly = answer(2, "MultipleChoiceAnswer='1'");
        const double none = qQNaN();
        // Nothing answered is a plain failure, not an unrated exam. NaN stands for missing
        // instructor points; QCOMPARE takes two NaN values as equal.
        QTest::newRow("nothing answered") << QByteArray() << 0.0 << int(Enum::EXAMRESULT_NotPassed)
                                          << int(Enum::EXAMRESULT_NotRated) << none;
        // 10 points for question 1 and 1 of the 4 points for question 2.
        QTest::newRow("part of a multiple choice counts one point")
            << right + partly << 11.0 << int(Enum::EXAMRESULT_NotPassed) << int(Enum::EXAMRESULT_NotRated)
            << none;
        // 10 + 1 + 6.5 = 17.5 meets the limit exactly, and that is enough to pass.
        QTest::newRow("rated enough")
            << right + partly + answer(4, "OpenAnswer='a' StudentRating='6.5'") << 17.5
            << int(Enum::EXAMRESULT_Passed) << int(Enum::EXAMRESULT_NotRated) << none;
        // The limit is reached without question 3, so the exam counts as passed although a rating
        // is missing. The instructor's 0 for question 3 takes effect now that it is answered: 10 +
        // 1 + 0 = 11, without the student's own 6.5.
        QTest::newRow("another one is not rated")
            << right + partly + answer(4, "OpenAnswer='a' StudentRating='6.5'") + answer(3, "OpenAnswer='b'")
            << 17.5 << int(Enum::EXAMRESULT_PassedNotRated) << int(Enum::EXAMRESULT_NotRated) << 11.0;
        // An open answer without a rating leaves the result undecided, unlike the first row, which
        // also has 0 points.
        QTest::newRow("not rated") << answer(4, "OpenAnswer='a'") << 0.0 << int(Enum::EXAMRESULT_NotRated)
                                   << int(Enum::EXAMRESULT_NotRated) << none;
    }

    void scores()
    {
        const PracticeSession session;
        loadExamQuestions();
        // Another practice has left an answer in the question itself.
        auto *live = qobject_cast<MCQuestionVariant *>(catalogue().getQuestion(2)->currentVariant());
        // Scoring has to use the answers stored with the exam and not this one.
        live->saveAnswer(false, false, true);

        QFETCH(QByteArray, answers);
        const auto run = takeExam(answers);
        const auto built = run->buildExamResult();
        // A cast to a reference throws if the practice builds another kind of result, so a wrong
        // type fails the test.
        const auto &result = dynamic_cast<const BGQExamSimulationResult &>(*built);
        QTEST(result.points(), "points");
        QTEST(result.result(), "result");
        QFETCH(int, instructorResult);
        QCOMPARE(result.instructorResult(), instructorResult);
        QTEST(result.instructorPoints(), "instructorPoints");
        QCOMPARE(result.totalPoints(), 34.0);
        QCOMPARE(result.openAnsweredCount + result.openNotAnsweredCount, 2);
        // These counts include question 2 although it is multiple choice, which makes two choice
        // questions in every row.
        QCOMPARE(result.singleChoiceCorrectCount + result.singleChoiceWrongCount +
                     result.singleChoiceNotAnsweredCount,
                 2);
        // The timestamp is 10:00 UTC, so 12:00 is the time in a zone two hours ahead. The added
        // milliseconds do not show.
        QCOMPARE(result.date + u' ' + result.time, u"13.05.2024 12:00"_s);

        // An exam may come back from the service without its limit.
        pugi::xml_document document;
        // The node is only a handle into document, which has to live as long as the node is used.
        pugi::xml_node loaded = run->toXML(document, false);
        // remove_attribute returns false when there is nothing to remove, so this also proves that
        // toXML wrote the limit. For the rows to keep their results, whatever takes its place must
        // lie above 11 and not above 17.5.
        QVERIFY(loaded.child("Exam").remove_attribute("PointLimit"));
        QTEST(PracticeData::fromXML(loaded)->buildExamResult()->result(), "result");
    }

    void listsEachExamOnce()
    {
        const PracticeSession session;
        loadExamQuestions();
        auto &store = SessionData::practiceData();
        store.addPendingPracticeData(takeExam(answer(1, "SingleChoiceAnswer='1'")));
        QCOMPARE(statistic().countExam(), 0); // the service has not told its results yet

        statistic().loadFromXML(
            TestXml("<L><E ExamSimulationId='old' Date='12.05.2024 08:30' Class='Bus' Result='1'/>"
                    "<E ExamSimulationId='failed' Date='14.05.2024' Result='1' InstructorResult='0'/></L>"));
        // The two exams just loaded and the pending 'x' make three. 'failed' has Result='1', but
        // its InstructorResult='0' prevails, so only 'old' counts as passed.
        QCOMPARE(statistic().countExam(), 3);
        QCOMPARE(statistic().countPassedExam(), 1);
        QCOMPARE(statistic().countNotRatedExam(), 1);
        // The pending exam stands first although 'failed' is dated a day later.
        QCOMPARE(statistic().resultList().first().examSimulationId, u"x"_s);

        // The review of the same exam brings the ratings.
        store.addPendingPracticeData(
            takeExam(answer(1, "SingleChoiceAnswer='1'") + answer(4, "OpenAnswer='a' StudentRating='9'"),
                     Enum::PRACTICE_bGQ_ExamSimulationReview));
        // The review has the same id 'x', so it updates the entry instead of adding one: 10 points
        // for question 1 and the rating of 9 make 19.
        QCOMPARE(statistic().countExam(), 3);
        QCOMPARE(statistic().resultList().first().points(), 19.0);

        // An exam that goes on has no result yet. One that was cut off leads back to its answers.
        const auto cutOff = takeExam(answer(1, "SingleChoiceAnswer='1'"), 4, "z");
        // Marked as unfinished and passed through XML, the exam is what the store then hands out
        // as examData().
        cutOff->setCompleted(false);
        pugi::xml_document running;
        store.loadFromXML(cutOff->toXML(running, false));
        store.addPendingPracticeData(store.examData());
        QCOMPARE(statistic().countExam(), 3);
        // Starting another exam puts the unfinished one into the list, which grows to 4. The count
        // leaves it out and stays at 3.
        store.startExamData(Enum::PRACTICE_ExamSimulation, nullptr);
        QCOMPARE(statistic().resultList().size(), 4);
        QCOMPARE(statistic().countExam(), 3);

        // An exam with a question that nobody can score changes nothing.
        SessionData::getQuestionsByProductId(Enum::PRODUCT_BGQ)
            .loadFromXML(TestXml("<L><Q QuestionId='1' Type='2'/></L>"));
        // Question 1 now has type 2. The id 'y' is new, so the exam would be a fifth entry if it
        // were taken in.
        store.addPendingPracticeData(takeExam(answer(1, "NumericAnswer1='1'"), 4, "y"));
        QCOMPARE(statistic().resultList().size(), 4);
    }

    void remainingExams()
    {
        const PracticeSession session;
        statistic().loadFromXML(TestXml("<L><E/><E/></L>"));
        // Without a setting there is no limit, which is reported as infinity.
        QCOMPARE(statistic().countRemainingExam(), qInf());
        // Two exams are listed, so 3 allowed leave 1, while 1 allowed leaves 0 and not -1.
        const std::pair<const char *, double> cases[]{{"3", 1}, {"1", 0}};
        for (const auto &[allowed, remaining] : cases) {
            SessionData::settings().loadFromXML(
                TestXml("<L><S Key='NV.ExamSimulationCount' Value='" + QByteArray(allowed) + "'/></L>"));
            QCOMPARE(statistic().countRemainingExam(), remaining);
        }
    }
};

QTEST_GUILESS_MAIN(TestBGQExamSimulation)
#include "tst_BGQExamSimulation.moc"
