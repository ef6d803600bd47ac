/*
 * Checks how a FlashCard counts its cards, takes over the answers of a practice run and picks the
 * questions for a screen. The tests share one FlashCard and one question catalogue from
 * SessionData: initTestCase loads the catalogue once, load replaces the cards, and apply feeds in
 * a run built from XML. Which questions come out also depends on the state of StatusManager and on
 * the topic and variant filters, so cleanup resets the card and the state. The frame clock is
 * manual, and the helpers step it before a test looks at the result.
 */
#include <QSignalSpy>
#include <QTest>

#include <algorithm>

#include "Enum.h"
#include "FlashCard.h"
#include "FrameClock.h"
#include "PracticeData.h"
#include "QuestionCacheContainer.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "TestApplication.h"
#include "TestXml.h"
#include "TopicTreeContainer.h"

using namespace Qt::StringLiterals;

namespace {

// Answered rightly, answered wrongly and marked, and two that are not answered: a road sign and an open
// question
const QByteArray cards = R"(<FlashCardQuestionList>
    <Question QuestionId="1" Box="1" Flags="192" ContinuousCorrect="2"/>
    <Question QuestionId="2" Box="0" Flags="64" Usage="1073741824"/>
    <Question QuestionId="3" Box="0" Flags="20"/>
    <Question QuestionId="4" Box="0" Flags="256"/></FlashCardQuestionList>)";

QByteArray question(int id, const QByteArray &variants)
{
    return "<Question QuestionId=\"" + QByteArray::number(id) + "\">" + variants + "</Question>";
}

} // namespace

class TestFlashCard : public QObject
{
    Q_OBJECT

private:
    // Members are built in the order they are declared, so the application exists before
    // SessionData is asked for the flash card.
    TestApplication m_application;
    FlashCard &m_flashCard = SessionData::getFlashCardByProductId(Enum::PRODUCT_TARNWICK);

    // A load replaces the cards and does not add to them: an empty list brings the counts down to
    // 0.
    void load(const QByteArray &list)
    {
        m_flashCard.loadFromXML(TestXml(list));
        FrameClock::instance().advance();
    }
    // Wraps the question elements in a run of the given practice type, parses it as PracticeData
    // and applies it to the shared card.
    void apply(int practiceType, const QByteArray &questions)
    {
        m_flashCard.applyPracticeData(*PracticeData::fromXML(
            TestXml("<Questions ProductId=\"1\" PracticeType=\"" + QByteArray::number(practiceType) + "\">" +
                    questions + "</Questions>")));
        FrameClock::instance().advance();
    }

private slots:
    void initTestCase()
    {
        FrameClock::instance().setManual(true);
        // The right answers by which the runs in apply are judged. Questions 1 and 2 have 1 as the
        // right choice, question 2 in both of its variants; Type separates the kinds of question.
        SessionData::getQuestionsByProductId(Enum::PRODUCT_TARNWICK)
            .loadFromXML(TestXml(R"(<L><Q QuestionId="1" AnswerCount="2" SingleChoiceAnswers="1"/>
                <Q QuestionId="2" Type="1"><V MultipleChoiceAnswers="1"/><V VariantId="1" MultipleChoiceAnswers="1"/></Q>
                <Q QuestionId="3" Type="2"/><Q QuestionId="4" Type="3"/></L>)"));
    }
    void cleanup()
    {
        m_flashCard.cleanup();
        StatusManager::instance().goToState(Enum::STATE_StartScreen);
    }

    void countsWhatIsKnown()
    {
        const QSignalSpy changed(&m_flashCard, &FlashCard::change);
        load(cards);
        // One signal for the whole list, not one for each card. It is checked here because the
        // second load below would add to the count.
        QCOMPARE(changed.size(), 1);
        QCOMPARE(m_flashCard.correctCount(), 1);
        QCOMPARE(m_flashCard.multiCorrectCount(), 1);
        QCOMPARE(m_flashCard.wrongCount(), 1);
        QCOMPARE(m_flashCard.unansweredCount(), 2);
        QCOMPARE(m_flashCard.difficultCount(), 1);
        // One right card out of four gives 25 percent.
        QCOMPARE(m_flashCard.status(), 25);
        QCOMPARE(m_flashCard.box0Count(), 3);
        QCOMPARE(m_flashCard.box1Percentage(), 25);
        QCOMPARE(m_flashCard.variantCount(), 1);
        QCOMPARE(m_flashCard.roadSignCount(), 1);

        load("<L/>");
        QCOMPARE(m_flashCard.unfilteredCount(), 0);
        QCOMPARE(m_flashCard.variantCount(), 0);
        QCOMPARE(m_flashCard.status(), 0);
        // With no cards the box share is not a number, while status() gives 0, so whoever shows
        // the share must expect NaN.
        QVERIFY(qIsNaN(m_flashCard.box0Percentage()));
    }

    // Whole percentages have to add up to 100 in each row, though plain rounding would not do
    // that. Three cards of different kinds are 33.3 percent each, and the share that takes the
    // rest becomes 34. A kind that has cards never shows 0, and one that lacks some never shows
    // 100.
    void sharesAreAsStudentsReadThem_data()
    {
        QTest::addColumn<QByteArray>("flags");
        QTest::addColumn<QList<double>>("shares"); // right, wrong, open, unanswered
        QTest::newRow("one each") << QByteArray("192 64 0") << QList<double>{33, 33, 0, 34};
        QTest::newRow("nothing left") << QByteArray("192 64 64") << QList<double>{33, 67, 0, 0};
        QTest::newRow("an open one") << QByteArray("192 64 320") << QList<double>{33, 34, 33, 0};
        // One wrong card in 300 is 0.33 percent and is raised to 1, which leaves 99 for the 299
        // unanswered ones.
        QTest::newRow("never 0 for some, nor 100 for less than all")
            << "64" + QByteArray(" 0").repeated(299) << QList<double>{0, 1, 0, 99};
        // Of 150 cards 148 are right, or 98.67 percent. The two single cards of 0.67 percent are
        // raised to 1 each, so the right ones show 98 and not 99.
        QTest::newRow("few of two kinds")
            << "64 0" + QByteArray(" 192").repeated(148) << QList<double>{98, 1, 0, 1};
        QTest::newRow("all") << QByteArray("192") << QList<double>{100, 0, 0, 0};
    }
    void sharesAreAsStudentsReadThem()
    {
        QFETCH(QByteArray, flags);
        // The length of the list before each addition serves as the question id. It starts at 0
        // and grows with each card, so no id comes twice.
        QByteArray list;
        for (const QByteArray &flag : flags.split(' '))
            list += "<Q QuestionId=\"" + QByteArray::number(list.size()) + "\" Flags=\"" + flag + "\"/>";
        load("<L>" + list + "</L>");
        const QList<double> shares{
            m_flashCard.dashboardCorrectPercentage(), m_flashCard.dashboardWrongPercentage(),
            m_flashCard.dashboardOpenAnsweredPercentage(), m_flashCard.dashboardUnansweredPercentage()};
        QTEST(shares, "shares");
    }

    void followsTheLatestAnswers()
    {
        load(cards);
        // Question 2 has a right answer for variant 0, but the later one for variant 1 is 2 where
        // the catalogue has 1. Question 3 is marked without an answer. Question 99 is in neither
        // the cards nor the catalogue, so its answer has no card to go to.
        apply(Enum::PRACTICE_FlashCard,
              question(1, R"(<Variant VariantId="0" SingleChoiceAnswer="1" IsLatestAnswered="1"/>)") +
                  question(2, R"(<Variant VariantId="0" MultipleChoiceAnswer="1"/>
                        <Variant VariantId="1" MultipleChoiceAnswer="2" IsLatestAnswered="1"/>)") +
                  question(3, R"(<Variant VariantId="0" IsDifficult="1"/>)") +
                  question(4, R"(<Variant VariantId="0" OpenAnswer="So" IsLatestAnswered="1"/>)") +
                  question(99, R"(<Variant VariantId="0" SingleChoiceAnswer="1" IsLatestAnswered="1"/>)"));
        const auto right = m_flashCard.getQuestion(1);
        QCOMPARE(right->box(), 1);
        // The card was loaded with 2 right answers in a row, and this run adds the third.
        QCOMPARE(right->continuousCorrect(), 3u);
        QVERIFY(right->isUsedInFlashCard());
        const auto wrong = m_flashCard.getQuestion(2);
        QCOMPARE(wrong->box(), 0);
        QVERIFY(!wrong->isLastAnswerCorrect());
        // One wrong answer sets the row of right ones back to 0.
        QCOMPARE(wrong->continuousCorrect(), 0u);
        const auto marked = m_flashCard.getQuestion(3);
        // A mark alone makes a card used, but not answered.
        QVERIFY(marked->isDifficult() && !marked->isAnswered() && marked->isUsedInFlashCard());
        // An open answer cannot be right or wrong by the catalogue, yet it moves the card from box
        // 0 to box 1.
        QCOMPARE(m_flashCard.getQuestion(4)->box(), 1);
        QCOMPARE(m_flashCard.openAnsweredCount(), 1);
    }

    void practisingDifficultQuestionsRemovesTheMark()
    {
        load(cards);
        // The variant carries no IsDifficult, so the mark goes. The second run sets it again,
        // which shows that this kind of practice can also leave a question marked.
        apply(Enum::PRACTICE_DifficultQuestions,
              question(2, R"(<Variant VariantId="0" MultipleChoiceAnswer="1" IsLatestAnswered="1"/>)"));
        QVERIFY(!m_flashCard.getQuestion(2)->isDifficult());
        apply(Enum::PRACTICE_DifficultQuestions,
              question(2, R"(<Variant VariantId="0" MultipleChoiceAnswer="1" IsDifficult="1"/>)"));
        QCOMPARE(m_flashCard.getDifficultQuestionList(), QList<qint64>{2});
    }

    void practisesWhatTheScreenAsksFor_data()
    {
        QTest::addColumn<QString>("state");
        QTest::addColumn<QString>("variantFilter");
        QTest::addColumn<QList<qint64>>("questions");
        // Rows that name no filter get the one that lets all variants through.
        const auto row = [](const char *name, const QString &state, const QList<qint64> &questions,
                            const QString &filter = Enum::VARIANTFILTER_All) {
            QTest::newRow(name) << state << filter << questions;
        };
        row("start screen", Enum::STATE_StartScreen, {1, 2, 3, 4, 5, 6});
        row("variants", Enum::STATE_VariantTrainer, {1, 2});
        row("variants with pictures", Enum::STATE_VariantTrainer, {1}, Enum::VARIANTFILTER_Image);
        row("variants with films", Enum::STATE_VariantTrainer, {2}, Enum::VARIANTFILTER_Animation);
        row("films", Enum::STATE_AnimationTrainer, {2});
        row("road signs", Enum::STATE_RoadSignTrainer, {3});
        // Question 3 has a picture too, but as a road sign it is left to the road sign trainer.
        row("pictures", Enum::STATE_PictureTrainer, {4});
        row("numbers", Enum::STATE_NumericTrainer, {5});
        row("changed", Enum::STATE_ChangedQuestionTrainer, {6});
        row("topic", Enum::STATE_FlashCard, {1, 2, 4});
        // Questions 1, 2 and 4 differ in their catalogue type: none, 1 and 3. These three rows
        // divide them along it.
        row("choices", Enum::STATE_bGQ_SingleChoiceTrainer, {1, 2});
        row("single choices", Enum::STATE_BKF_SingleChoiceTrainer, {1});
        row("open", Enum::STATE_BKF_OpenQuestionsTrainer, {4});
    }
    void practisesWhatTheScreenAsksFor()
    {
        QFETCH(QString, state);
        QFETCH(QString, variantFilter);
        // Variants, variants with a film, a road sign with a picture, a picture, a number, a changed question
        load(
            R"(<L><Q QuestionId="1" Flags="16"/><Q QuestionId="2" Flags="18"/><Q QuestionId="3" Flags="1028"/>
            <Q QuestionId="4" Flags="1024"/><Q QuestionId="5" Flags="8"/><Q QuestionId="6" Flags="32"/></L>)");
        TopicTreeContainer tree(Enum::PRODUCT_TARNWICK);
        tree.loadTopicTreeFromXML(TestXml(
            R"(<L><Topic TopicId="8"><Question QuestionId="1"/><Question QuestionId="2"/>
                <Question QuestionId="4"/></Topic></L>)"));
        // The topic is set for every row, but not every state heeds it: the start screen still
        // gives all six questions, the flash card state just the three of topic 8.
        m_flashCard.setTopicFilter(tree.getTopic(8));
        m_flashCard.setVariantFilter(variantFilter);
        StatusManager::instance().goToState(state);
        FrameClock::instance().advance();
        // With -1 the whole filtered list comes back, as the comparison with filteredCount shows.
        // It is sorted because the rows state which questions come, not in what order.
        QList<qint64> questions = m_flashCard.getQuestionList(-1);
        std::ranges::sort(questions);
        QTEST(questions, "questions");
        QCOMPARE(m_flashCard.filteredCount(), questions.size());
        // The dashboard total is the same in every row: it matches the three questions of topic 8,
        // whatever the state and variant filter pick.
        QCOMPARE(m_flashCard.dashboardTotalCount(), 3);
    }
};

QTEST_GUILESS_MAIN(TestFlashCard)
#include "tst_FlashCard.moc"
