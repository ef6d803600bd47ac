#include <QTest>

#include "DateUtil.h"
#include "Enum.h"
#include "ExamSimulationCompilation.h"
#include "GuidedLearnPath.h"
#include "IQuestion.h"
#include "IQuestionVariant.h"
#include "Log4Flex.h"
#include "PracticeSession.h"
#include "SessionData.h"
#include "Student.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

std::shared_ptr<PracticeData> read(const QByteArray &attributes, const QByteArray &children = {})
{
    return PracticeData::fromXML(TestXml("<Questions " + attributes + ">" + children + "</Questions>"));
}

} // namespace

class TestPracticeData : public QObject
{
    Q_OBJECT

private slots:
    /// A run is stored bit by bit, and what comes later holds.
    void anAnswerCanBeTakenBack()
    {
        const PracticeSession session;
        const auto run =
            read("ProductId='1' PracticeType='4'",
                 "<Question QuestionId='10'><V IsLatestAnswered='1' MultipleChoiceAnswer='1'/></Question>"
                 "<Question QuestionId='10'><V/></Question>");
        QVERIFY(!std::as_const(*run).getQuestion(10)->isAnswered());
        QCOMPARE(std::as_const(*run).getQuestion(10)->latestVariantId(), -1);
    }

    /// The device and the service go by the time stamps of the runs.
    void runsFollowEachOtherThoughTheClockIsWrong()
    {
        PracticeSession session;
        const auto stamp = [] { return PracticeData(1, Enum::PRACTICE_FlashCard).timestamp(); };
        qint64 last = stamp();
        for (const auto passed : {0h, -2h, -24h * 400}) {
            session.wait(passed);
            QVERIFY(stamp() > last);
            last = stamp();
        }
        PracticeData::forgetTimestamps();
        // Who is new has not practised yet.
        SessionData::student().loadFromXML(
            TestXml("<StudentData AccountId='1' FirstLogin='04.05.2024 18:30'/>"));
        QCOMPARE(QDateTime::fromMSecsSinceEpoch(stamp()).date(), QDate(2024, 5, 4));
        SessionData::student().loadFromXML(
            TestXml("<StudentData AccountId='1'><PracticeTimeSummary><D Date='10.05.2024' Time='5'/>"
                    "</PracticeTimeSummary></StudentData>"));
        last = stamp();
        QCOMPARE(QDateTime::fromMSecsSinceEpoch(last).date(), QDate(2024, 5, 10));
        // The next start knows nothing of the runs that the service has by then.
        PracticeData::forgetTimestamps();
        session.wait(1min);
        QVERIFY(stamp() > last);
        // The service tells how late it is.
        const QDateTime real(QDate(2024, 6, 1), QTime(8, 0));
        DateUtil::confirm(real);
        QCOMPARE(QDateTime::fromMSecsSinceEpoch(stamp()), real);
        // Minutes do not matter.
        DateUtil::confirm(real.addDays(-400));
        DateUtil::confirm(DateUtil::now().addSecs(600));
        QVERIFY(DateUtil::now() < real.addDays(-300));
    }

    void writesWhatItReads_data()
    {
        QTest::addColumn<QByteArray>("element");

        QTest::newRow("practice by topic, all kinds of answers") << QByteArray(
            R"(<Questions ProductId="1" Timestamp="1715594400123" PracticeType="1" PracticeId="77" )"
            R"(IsAborted="true" TimeUsed="42">)"
            R"(<Question QuestionId="1" TimeUsed="42"><Variant VariantId="0" IsDifficult="1" )"
            R"(IsLatestAnswered="1" IsLearnTextShown="1" SingleChoiceAnswer="4" )"
            R"(SingleChoiceSortArray="2;0;1"/></Question>)"
            R"(<Question QuestionId="2" TimeUsed="0"><Variant VariantId="1" IsDifficult="0"/>)"
            R"(<Variant VariantId="2" IsLatestAnswered="1" MultipleChoiceAnswer="3" )"
            R"(MultipleChoiceSortArray="0;1;2"/></Question>)"
            R"(<Question QuestionId="3" TimeUsed="0"><Variant VariantId="0" NumericAnswer1="3" )"
            R"(NumericAnswer2="1.5"/></Question>)"
            R"(<Question QuestionId="4" TimeUsed="0"><Variant VariantId="0" OpenAnswer="a &lt; b" )"
            R"(StudentRating="2.5"/></Question></Questions>)");
        QTest::newRow("guided run: questions without answers too") << QByteArray(
            R"(<Questions ProductId="1" Timestamp="1715594400123" PracticeType="5" )"
            R"(LearnPathStepId="12" LearnPathStepIndex="3" NewQuestionList="true" TimeUsed="0">)"
            R"(<Question QuestionId="1" TimeUsed="0"/></Questions>)");
        QTest::newRow("review: no time")
            << QByteArray(R"(<Questions ProductId="40" Timestamp="1715594400123" PracticeType="7"/>)");
        QTest::newRow("exam that was finished")
            << QByteArray(R"(<Questions ProductId="1" Timestamp="1715594400123" PracticeType="13" )"
                          R"(ExamSimulationId="e-1" Completed="true" TimeUsed="0">)"
                          R"(<Exam ExamSimulationId="e-1" LicenseClasses="4294967292" CurrentPartIndex="1" )"
                          R"(Label="Class B" TimeLimit="30" PointLimit="0" Completed="1">)"
                          R"(<ExamClass LicenseClass="4" LicenseClassKey="B" ExamSimulationPartIndex="0" )"
                          R"(BaseLicenseClasses="0" WrongValue="10"><Question QuestionId="1" VariantId="0"/>)"
                          R"(</ExamClass></Exam></Questions>)");
    }

    void writesWhatItReads()
    {
        const PracticeSession session;
        QFETCH(QByteArray, element);
        QCOMPARE(PracticeSession::toBytes(*PracticeData::fromXML(TestXml(element))), element);
    }

    void serviceFormOfAnExam()
    {
        const PracticeSession session;
        const auto run =
            read(R"(ProductId="1" Timestamp="1715594400123" PracticeType="13" Completed="true")",
                 R"(<Exam ExamSimulationId="e-1" LicenseClasses="4" ExamModelId="7"><C LicenseClass="4")"
                 R"( LicenseClassKey="B" WrongValue="10"><Q QuestionId="1" VariantId="2"/></C></Exam>)");
        QVERIFY(
            PracticeSession::toBytes(*run, true)
                .endsWith(R"(<Exam ExamId="e-1" LicenseClasses="4" ExamModelId="7" Completed="1" )"
                          R"(Date="13.05.2024 12:00:00" Flags="1"><ExamClassInfo LicenseClass="4">)"
                          R"(<AnswerInfo QuestionId="1" Variant="2"/></ExamClassInfo></Exam></Questions>)"));
    }

    void readsOldAndForeignElements()
    {
        const PracticeSession session(Enum::ApplicationKey_ZUKT);
        const auto run =
            read(R"(PracticeType="1" Timestamp="5")",
                 R"(<Question QuestionId="2"><V VariantId="1" IsDifficult="yes" IsLatestAnswered="1")"
                 R"( MultipleChoiceAnswer="1"/><V VariantId="2" IsLatestAnswered="1"/></Question>)"
                 R"(<Other/><Question QuestionId="99"><V SingleChoiceAnswer="1"/></Question>)");
        QCOMPARE(run->productId(), int(Enum::PRODUCT_SANDREEF));
        QCOMPARE(run->questionList().size(), 2u);
        const PracticeDataQuestion *question = run->getQuestion(2);
        QVERIFY(question->getVariant(1)->isUnmarked());
        QCOMPARE(question->latestVariantId(), 2);
        QVERIFY(!question->isAnswered());
        // A question that the catalogue no longer holds
        QVERIFY(!run->getQuestion(99)->isAnswered());
        QVERIFY(!run->getQuestion(99)->isCorrect());
        QVERIFY(PracticeSession::toBytes(*run).contains(R"(QuestionId="99")"));
    }

    void judgesTheAnswerGivenLast_data()
    {
        QTest::addColumn<int>("questionId");
        QTest::addColumn<QByteArray>("variants");
        QTest::addColumn<bool>("answered");
        QTest::addColumn<bool>("correct");

        const auto row = [](const char *name, int id, const QByteArray &variants, bool answered,
                            bool correct) { QTest::newRow(name) << id << variants << answered << correct; };
        row("single choice, right", 1, R"(<V IsLatestAnswered="1" SingleChoiceAnswer="4"/>)", true, true);
        row("single choice, wrong", 1, R"(<V IsLatestAnswered="1" SingleChoiceAnswer="1"/>)", true, false);
        row("not the latest variant", 1, R"(<V SingleChoiceAnswer="4"/>)", false, false);
        row("the latest of two variants", 2,
            R"(<V VariantId="0" MultipleChoiceAnswer="3"/>)"
            R"(<V VariantId="1" IsLatestAnswered="1" MultipleChoiceAnswer="2"/>)",
            true, false);
        row("a variant that is gone", 2,
            R"(<V VariantId="7" IsLatestAnswered="1" MultipleChoiceAnswer="3"/>)", true, false);
        row("one of two numbers", 3, R"(<V IsLatestAnswered="1" NumericAnswer1="3"/>)", false, false);
        row("two numbers, right", 3, R"(<V IsLatestAnswered="1" NumericAnswer1="3" NumericAnswer2="1.5"/>)",
            true, true);
        row("open", 4, R"(<V IsLatestAnswered="1" OpenAnswer="x"/>)", true, false);
        row("open, empty", 4, R"(<V IsLatestAnswered="1" OpenAnswer=""/>)", false, false);
    }

    void judgesTheAnswerGivenLast()
    {
        const PracticeSession session;
        QFETCH(int, questionId);
        QFETCH(QByteArray, variants);
        const auto run = read(R"(ProductId="1" PracticeType="1" Timestamp="5")",
                              "<Question QuestionId=\"" + QByteArray::number(questionId) + "\">" + variants +
                                  "</Question>");
        QTEST(run->getQuestion(questionId)->isAnswered(), "answered");
        QTEST(run->getQuestion(questionId)->isCorrect(), "correct");
    }

    void runsNeverShareATimestamp()
    {
        const PracticeSession session; // whose clock stands still
        const PracticeData first(1, Enum::PRACTICE_Topic);
        const PracticeData second(1, Enum::PRACTICE_Topic);
        const auto stored =
            read("PracticeType=\"1\" Timestamp=\"" + QByteArray::number(second.timestamp() + 1) + '"');
        const PracticeData third(1, Enum::PRACTICE_Topic);
        QCOMPARE(QSet({first.timestamp(), second.timestamp(), stored->timestamp(), third.timestamp()}).size(),
                 4);
    }

    void aGuidedRunKeepsItsOwnStep()
    {
        const PracticeSession session;
        GuidedLearnPath &path = SessionData::guidedLearnPath();
        path.loadDataFromXML(TestXml(R"(<P CurrentStepIndex="1"><S LearnPathStepId="10"/>)"
                                     R"(<S LearnPathStepId="11" LearnPathStepIndex="1"/></P>)"));
        path.setNewQuestionList(true);

        const auto stored = read(
            R"(ProductId="1" PracticeType="5" Timestamp="5" LearnPathStepId="10" LearnPathStepIndex="0")");
        QCOMPARE(stored->learnPathStepId(), 10.0);
        QVERIFY(!stored->newQuestionList());
        QVERIFY(stored->isIncompatible(Enum::PRACTICE_GuidedLearnPath));

        // The new question list is still news for the next run, and only for that one.
        const PracticeData next(1, Enum::PRACTICE_GuidedLearnPath);
        QCOMPARE(next.learnPathStepId(), 11.0);
        QVERIFY(next.newQuestionList());
        QVERIFY(!next.isIncompatible(Enum::PRACTICE_GuidedLearnPath));
        QVERIFY(!PracticeData(1, Enum::PRACTICE_GuidedLearnPath).newQuestionList());
    }
};

QTEST_GUILESS_MAIN(TestPracticeData)
#include "tst_PracticeData.moc"
