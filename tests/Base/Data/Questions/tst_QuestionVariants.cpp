/*
 * Tests how a question and its variants take, judge, score, store and restore answers, and what
 * they keep from one run to the next. Most tests build a single question from a line of XML with
 * load(), answer its current variant through PracticeSession::answer() or the variant's own
 * methods, and call preparePractice() to begin a new run. Some also use the shared run in
 * SessionData, whose mode and signals affect the variants. The answer shuffle and the clock are
 * global as well, so cleanup() puts them back after each test and data row.
 */
#include <QSignalSpy>
#include <QTest>

#include "ConfigContainer.h"
#include "ElapsedClock.h"
#include "Enum.h"
#include "FlashCard.h"
#include "MCQuestion.h"
#include "MCQuestionVariant.h"
#include "OpenQuestionVariant.h"
#include "PracticeQuestionContainer.h"
#include "PracticeSession.h"
#include "QuestionCacheContainer.h"
#include "QuestionStatus.h"
#include "SessionData.h"
#include "TestXml.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

// The catalogue is local and is gone when this returns; the shared pointer alone keeps the
// question alive. Callers therefore have to hold the result in a variable for as long as they use
// a variant, which they get as a plain pointer.
QuestionCacheContainer::Question load(const QByteArray &question)
{
    QuestionCacheContainer catalogue(Enum::PRODUCT_TARNWICK);
    catalogue.loadFromXML(TestXml("<QuestionList>" + question + "</QuestionList>"));
    return catalogue.questionList().value(0);
}

// The solution is a bit mask in which the lowest bit is answer 1. So 4 (binary 100) means answer
// 3, 6 (110) means answers 2 and 3, and 17 (10001) means answers 1 and 5.
const QByteArray singleChoice = R"(<Q Type="0" WrongValue="3" AnswerCount="3" SingleChoiceAnswers="4"/>)";
const QByteArray multipleChoice = R"(<Q Type="1" WrongValue="2" AnswerCount="3" MultipleChoiceAnswers="6"/>)";
const QByteArray fiveAnswers = R"(<Q Type="1" WrongValue="4" AnswerCount="5" MultipleChoiceAnswers="17"/>)";
// Catalogue numbers may be written with a decimal comma or a point; both forms are used here on
// purpose.
const QByteArray oneNumber = R"(<Q Type="2" AnswerCount="1" NumericAnswer1="0,5"/>)";
const QByteArray twoNumbers = R"(<Q Type="2" AnswerCount="2" NumericAnswer1="3" NumericAnswer2="1.5"/>)";
const QByteArray open = R"(<Q Type="3"/>)";

} // namespace

class TestQuestionVariants : public QObject
{
    Q_OBJECT

private slots:
    void cleanup()
    {
        ElapsedClock::setClock({});
        SessionData::config().setAnswerShuffle(true);
    }

    // For choice questions each digit in the given text is the number of an answer, counted from
    // 1: "23" ticks answers 2 and 3. For number questions a semicolon separates the fields.
    void judges_data()
    {
        QTest::addColumn<QByteArray>("question");
        QTest::addColumn<QString>("given");
        QTest::addColumn<bool>("answered");
        QTest::addColumn<bool>("correct");
        const auto row = [](const char *name, const QByteArray &question, const QString &given, bool answered,
                            bool correct) {
            QTest::newRow(name) << question << given << answered << correct;
        };
        row("single choice, right", singleChoice, u"3"_s, true, true);
        row("single choice, wrong", singleChoice, u"1"_s, true, false);
        row("single choice, nothing", singleChoice, u""_s, false, false);
        row("multiple choice, right", multipleChoice, u"23"_s, true, true);
        row("multiple choice, one missing", multipleChoice, u"2"_s, true, false);
        row("multiple choice, one too many", multipleChoice, u"123"_s, true, false);
        // The question has three answers, so the tick on 4 is ignored and 2 and 3 remain, which is
        // the solution.
        row("multiple choice, a tick beyond the answers", multipleChoice, u"234"_s, true, true);
        row("five answers", fiveAnswers, u"15"_s, true, true);
        row("number, right", oneNumber, u"0.5"_s, true, true);
        // Numbers are compared without a tolerance that would cover a difference of 0.00000001.
        row("number, nearly right", oneNumber, u"0.50000001"_s, true, false);
        row("number, nothing", oneNumber, u""_s, false, false);
        row("two numbers, right", twoNumbers, u"3;1.5"_s, true, true);
        row("two numbers, exchanged", twoNumbers, u"1.5;3"_s, true, false);
        // A question with two numbers counts as answered once both are there, whichever of them is
        // missing.
        row("two numbers, the second missing", twoNumbers, u"3"_s, false, false);
        row("two numbers, the first missing", twoNumbers, u";1.5"_s, false, false);
        // An open answer counts as answered, but its text alone does not make it correct.
        row("open", open, u"Because."_s, true, false);
        row("open, nothing", open, u""_s, false, false);
    }
    void judges()
    {
        QFETCH(QByteArray, question);
        QFETCH(QString, given);
        const auto loaded = load(question);
        IQuestionVariant *variant = loaded->currentVariant();
        const QSignalSpy saved(variant, &IQuestionVariant::answerSaved);
        PracticeSession::answer(variant, given);
        QTEST(variant->answered(), "answered");
        QTEST(variant->correct(), "correct");
        // What was answered waits to be stored.
        QCOMPARE(variant->saved(), !variant->answered());
        // The signal comes once in each row, even in those where nothing was entered and the
        // variant stays unanswered.
        QCOMPARE(saved.size(), 1);
        // Starting a new run is what removes the answer. It works without a run object, so null is
        // a valid argument here.
        variant->preparePractice(nullptr);
        QVERIFY(!variant->answered());
    }

    // A wrong decision is an answer whose tick differs from the solution, so a right answer left
    // out counts just like a wrong one ticked. With the solution 2 and 3, ticking "12" gives two:
    // 1 is ticked and 3 is not. Ticking "1" gives three.
    void countsWrongDecisionsAndPoints_data()
    {
        QTest::addColumn<QByteArray>("question");
        QTest::addColumn<QString>("given");
        QTest::addColumn<int>("wrongDecisions");
        QTest::addColumn<double>("points");
        const auto row = [](const char *name, const QByteArray &question, const QString &given, int wrong,
                            double points) { QTest::newRow(name) << question << given << wrong << points; };
        row("single choice, right", singleChoice, u"3"_s, 0, 3);
        // One wrong tick makes two wrong decisions in a single choice: answer 1 is ticked and
        // answer 3 is not.
        row("single choice, wrong", singleChoice, u"1"_s, 2, 0);
        row("multiple choice, right", multipleChoice, u"23"_s, 0, 2);
        // The question is worth 2 points and has two right answers, so one of them alone gives 1
        // point.
        row("multiple choice, half", multipleChoice, u"2"_s, 1, 1);
        row("multiple choice, half and one wrong", multipleChoice, u"12"_s, 2, 0);
        row("multiple choice, only wrong", multipleChoice, u"1"_s, 3, 0);
        row("multiple choice, unanswered", multipleChoice, u""_s, 2, 0);
        // The solution is 1 and 5. One tick too many leaves 1 of the 4 points although both right
        // answers are ticked; a second one leaves nothing.
        row("five answers, three ticks for four points", fiveAnswers, u"125"_s, 1, 1);
        row("five answers, four ticks", fiveAnswers, u"1235"_s, 2, 0);
    }
    void countsWrongDecisionsAndPoints()
    {
        QFETCH(QByteArray, question);
        QFETCH(QString, given);
        const auto loaded = load(question);
        // The counting belongs to choice variants. The cast gives null for other types, so the
        // rows must contain choice questions only.
        auto *variant = qobject_cast<MCQuestionVariant *>(loaded->currentVariant());
        PracticeSession::answer(variant, given);
        QTEST(variant->wrongValue(), "wrongDecisions");
        QTEST(variant->choicePoints(), "points");
    }

    // The solutions differ so that answerWrong() cannot rely on one fixed tick. With 3 (binary
    // 011) answers 1 and 2 are right. With 7 (111) all three are, so no extra tick can be wrong
    // and a right answer has to be left out.
    void answersByItself_data()
    {
        QTest::addColumn<QByteArray>("question");
        for (const auto &[name, question] :
             {std::pair("single choice", singleChoice), std::pair("multiple choice", multipleChoice),
              std::pair("1 and 2 right",
                        QByteArray(R"(<Q Type="1" AnswerCount="3" MultipleChoiceAnswers="3"/>)")),
              std::pair("all right",
                        QByteArray(R"(<Q Type="1" AnswerCount="3" MultipleChoiceAnswers="7"/>)")),
              std::pair("number", oneNumber), std::pair("two numbers", twoNumbers)})
            QTest::newRow(name) << question;
    }
    void answersByItself()
    {
        QFETCH(QByteArray, question);
        const auto loaded = load(question);
        IQuestionVariant *variant = loaded->currentVariant();
        variant->answerWrong();
        QVERIFY(variant->answered() && !variant->correct() && !variant->saved());
        variant->answerCorrect(); // an answer stands
        QVERIFY(!variant->correct());
        // An answered variant ignores answerCorrect(), so the first answer has to be cleared
        // before the second can be given.
        variant->preparePractice(nullptr);
        variant->answerCorrect();
        QVERIFY(variant->answered() && variant->correct());
    }

    // Stored choices use the same bit mask as the solution: 4 is the right answer 3, whereas 2 is
    // answer 2 without answer 3 and therefore wrong. In "3;1,5" the semicolon separates the
    // numbers and the comma is the decimal sign.
    void restoresAStoredAnswer_data()
    {
        QTest::addColumn<QByteArray>("question");
        QTest::addColumn<QByteArray>("stored");
        QTest::addColumn<bool>("correct");
        QTest::newRow("single choice") << singleChoice << QByteArray(R"(SingleChoiceAnswer="4")") << true;
        QTest::newRow("multiple choice")
            << multipleChoice << QByteArray(R"(MultipleChoiceAnswer="2")") << false;
        QTest::newRow("number") << oneNumber << QByteArray(R"(NumericAnswer="0,5")") << true;
        QTest::newRow("two numbers") << twoNumbers << QByteArray(R"(NumericAnswer="3;1,5")") << true;
        QTest::newRow("open") << open << QByteArray(R"(OpenAnswer="Because.")") << false;
    }
    void restoresAStoredAnswer()
    {
        QFETCH(QByteArray, question);
        QFETCH(QByteArray, stored);
        QFETCH(bool, correct);
        const auto loaded = load(question);
        IQuestionVariant *variant = loaded->currentVariant();
        // The status has an answer but no IsAnswered, so the variant must stay unanswered. Only
        // the second status, which has the flag, restores the answer.
        const QuestionStatus open(Enum::PRODUCT_TARNWICK, TestXml("<Question " + stored + "/>"));
        variant->applyPracticeDataVariant(open);
        QVERIFY(!variant->answered());
        const QuestionStatus status(Enum::PRODUCT_TARNWICK,
                                    TestXml("<Question IsAnswered=\"True\" " + stored + "/>"));
        variant->applyPracticeDataVariant(status);
        QVERIFY(variant->answered());
        // A restored answer is already stored and does not wait for saving, unlike one that was
        // just given.
        QVERIFY(variant->saved());
        QCOMPARE(variant->correct(), correct);
        // The question can also judge a status directly, and both ways have to agree.
        QCOMPARE(loaded->isCorrect(status), correct);
    }

    void keepsTheOrderOfTheAnswersForARun()
    {
        const auto question = load(fiveAnswers);
        auto *variant = qobject_cast<MCQuestionVariant *>(question->currentVariant());
        // Collects the different orders of 50 runs. Five answers have 120 orders, so getting the
        // same one each time by chance is practically impossible if they are shuffled.
        QSet<QList<int>> orders;
        for (int run = 0; run < 50; ++run) {
            variant->preparePractice(nullptr);
            const QList<int> order = variant->sortArray();
            // Asking twice within a run must give the same order, or the answers would change
            // places while they are shown.
            QCOMPARE(variant->sortArray(), order);
            // As a set the order has to contain each index from 0 to 4, so that no answer is lost
            // or shown twice.
            QCOMPARE(QSet<int>(order.cbegin(), order.cend()), (QSet<int>{0, 1, 2, 3, 4}));
            orders.insert(order);
        }
        QVERIFY(orders.size() > 1);

        SessionData::config().setAnswerShuffle(false);
        variant->preparePractice(nullptr);
        QCOMPARE(variant->sortArray(), (QList<int>{0, 1, 2, 3, 4}));
    }

    void restoresOnlyAnOrderThatShowsEveryAnswer_data()
    {
        QTest::addColumn<QByteArray>("stored");
        QTest::addColumn<QList<int>>("shown");
        // The question has three answers, so a stored order is used only if it contains 0, 1 and 2
        // once each. "3;2;0;1" has an index too many, and "2;2;1" would never show answer 0.
        QTest::newRow("stored") << QByteArray("2;0;1") << QList<int>{2, 0, 1};
        QTest::newRow("of a question with more answers") << QByteArray("3;2;0;1") << QList<int>{0, 1, 2};
        QTest::newRow("double") << QByteArray("2;2;1") << QList<int>{0, 1, 2};
        QTest::newRow("empty") << QByteArray() << QList<int>{0, 1, 2};
    }
    void restoresOnlyAnOrderThatShowsEveryAnswer()
    {
        QFETCH(QByteArray, stored);
        // Without shuffling, a refused order falls back to 0, 1, 2, which the rows can expect.
        // With it the fallback could be any order.
        SessionData::config().setAnswerShuffle(false);
        const auto question = load(multipleChoice);
        auto *variant = qobject_cast<MCQuestionVariant *>(question->currentVariant());
        variant->applyPracticeDataVariant(QuestionStatus(
            Enum::PRODUCT_TARNWICK, TestXml("<Question MultipleChoiceSortArray=\"" + stored + "\"/>")));
        QTEST(variant->sortArray(), "shown");
    }

    void aDamagedCountAsksForNoMoreThanFiveAnswers()
    {
        const auto question = load(R"(<Q Type="1" AnswerCount="2000000000"/>)");
        // The count is limited before the order is built; otherwise the list would need two
        // billion entries.
        QCOMPARE(qobject_cast<MCQuestionVariant *>(question->currentVariant())->sortArray().size(), 5);
    }

    void anEarlierRatingScoresNoNewAnswer()
    {
        const auto question = load(R"(<Q Type="3" InstructorRating="2"/>)");
        auto *variant = qobject_cast<OpenQuestionVariant *>(question->currentVariant());
        variant->saveAnswer(u"Because."_s);
        variant->saveStudentRating(3);
        variant->preparePractice(nullptr);
        // Has to be asked before studentRating(), because reading the rating below stores one.
        QVERIFY(!variant->hasStudentRating());
        QCOMPARE(variant->instructorRating(), 2);

        const QSignalSpy rated(variant, &IQuestionVariant::ratingSaved);
        // With no rating yet, this call returns 0, keeps it as the student's rating and emits
        // ratingSaved once. The instructor's 2 survives the new run but is not taken over as the
        // score of the new answer.
        QCOMPARE(variant->studentRating(), 0);
        QVERIFY(variant->hasStudentRating());
        QCOMPARE(rated.size(), 1);
    }

    // The flash card data loaded below carries a mark from earlier practice. A run of difficult
    // questions starts without it, except in the edition that keeps the marks.
    void belongsToARun_data()
    {
        QTest::addColumn<int>("practiceType");
        QTest::addColumn<QString>("edition");
        QTest::addColumn<bool>("marked");
        QTest::newRow("marked before") << Enum::PRACTICE_FlashCard << QString() << true;
        QTest::newRow("difficult questions") << Enum::PRACTICE_DifficultQuestions << QString() << false;
        QTest::newRow("difficult questions, an edition that keeps the marks")
            << Enum::PRACTICE_DifficultQuestions << QString(Enum::ApplicationKey_GPYK) << true;
    }
    void belongsToARun()
    {
        QFETCH(int, practiceType);
        QFETCH(QString, edition);
        const PracticeSession session(edition);
        SessionData::getFlashCardByProductId(Enum::PRODUCT_TARNWICK)
            .loadFromXML(TestXml(R"(<L><Q QuestionId="1" Usage="1073741824"/><Q QuestionId="2"/></L>)"));
        PracticeQuestionContainer &run = SessionData::practiceQuestions();
        run.initialize(practiceType);
        run.startPractice({PracticeSession::Variants, PracticeSession::Choice}, {.listOnly = true});
        const auto question = PracticeSession::question(PracticeSession::Choice);
        QTEST(question->currentVariant()->marked(), "marked");
        // Positions count from 1 in the order given to startPractice(), where Choice comes second.
        QCOMPARE(question->position(), 2);
        // Selecting a question makes it the current one of the run, and the other question must
        // not be current at the same time.
        question->select();
        QVERIFY(question->isCurrent());
        QVERIFY(!PracticeSession::question(PracticeSession::Variants)->isCurrent());
    }

    void showsTheVideoUntilItIsAnswered()
    {
        const PracticeSession session;
        const auto question = load(R"(<Q Type="1" AnswerCount="2" VideoId="5"/>)");
        PracticeQuestionContainer &run = SessionData::practiceQuestions();
        run.initialize(Enum::PRACTICE_FlashCard);
        // Ties the question to this run, so that the variant can report changes through the run's
        // signal and follow its review mode.
        question->preparePractice(&run);
        IQuestionVariant *variant = question->currentVariant();
        QVERIFY(variant->showVideo());
        const QSignalSpy changed(&run, &PracticeQuestionContainer::questionChanged);
        variant->setVideoStarted(1);
        // Setting the same value again must not emit questionChanged a second time.
        variant->setVideoStarted(1);
        QCOMPARE(changed.size(), 1);
        // Two things hide the video independently of each other: the review mode of the run, and
        // an answer to the variant, which is checked last.
        run.setReviewMode(Enum::REVIEW_All);
        QVERIFY(!variant->showVideo());
        run.initialize(Enum::PRACTICE_FlashCard);
        PracticeSession::answer(variant, u"1"_s);
        QVERIFY(!variant->showVideo());
    }

    void variantsLendFromTheFirst()
    {
        const auto question = load(R"(<Q QuestionId="7"><V VariantId="2" PictureName="72.jpg"/>
            <V VariantId="0" PictureName="70.jpg" VideoId="5"/><V VariantId="1"/></Q>)");
        QCOMPARE(question->variantList().size(), 3);
        // The current variant at the start is the first one in the XML and not the one with id 0.
        QCOMPARE(question->currentVariant()->variantId(), 2);
        QCOMPARE(question->currentVariant()->pictureId(), 72);
        // Neighbours form a ring, and looking at them does not move the current variant. From 2
        // the next is 0, and the previous is still 1 afterwards; had the first call moved on to 0,
        // it would be 2.
        QCOMPARE(question->nextVariant(), question->defaultVariant());
        QCOMPARE(question->previousVariant()->variantId(), 1);
        // Variant 1 has no picture or video and gets those of variant 0. The 70 proves that the
        // lender is the one with id 0, since the first in the XML has picture 72.
        QCOMPARE(question->previousVariant()->pictureId(), 70);
        QCOMPARE(question->previousVariant()->videoId(), 5);
        QVERIFY(question->previousVariant()->showVideo());
        QVERIFY(qIsNaN(question->defaultVariant()->startPictureId()));
        QVERIFY(question->defaultVariant()->allowZoom());
    }

    void aBrokenNumberingOfVariantsKeepsTheQuestion()
    {
        const auto question = load(R"(<Q><V VariantId="9" AnswerCount="2"/><V VariantId="-1"/></Q>)");
        QCOMPARE(question->variantList().size(), 2);
        // An unusable id is replaced by the place in the list, so the second variant becomes 1
        // instead of -1.
        QCOMPARE(question->variantList().at(1)->variantId(), 1);
        QCOMPARE(question->currentVariant()->answerCount(), 2);
    }

    void readsTheQuestion()
    {
        const auto choice = load(R"(<Q Type="0" LicenseClassesText="bGQ_LKW" IsFormula="true"/>)");
        // The same text is turned into "Lkw" for a question of type 0 and left as it is for type 1
        // below.
        QCOMPARE(choice->licenseClassesText(), u"Lkw"_s);
        // A missing InternalQuestionNr is null, while an empty one further down is empty but not
        // null, so the two can be told apart.
        QVERIFY(choice->internalQuestionNr().isNull());
        // static_pointer_cast does not check the type. It is valid here because the questions have
        // type 0 and 1; with another type in the XML it would be undefined behaviour.
        QVERIFY(!std::static_pointer_cast<MCQuestion>(choice)->formula());
        const auto multiple = load(
            R"(<Q Type="1" LicenseClassesText="bGQ_LKW" IsFormula="True" InternalQuestionNr="" LicenseClasses="2147483649"/>)");
        QCOMPARE(multiple->licenseClassesText(), u"bGQ_LKW"_s);
        QVERIFY(!multiple->internalQuestionNr().isNull());
        QVERIFY(std::static_pointer_cast<MCQuestion>(multiple)->formula());
        // 2147483649 is 0x80000001 and too large for a signed 32-bit number. Both the highest and
        // the lowest bit have to survive the reading.
        QCOMPARE(quint32(multiple->licenseClasses()), 0x80000001);
        QVERIFY(load(R"(<Q LicenseClassesText="GW"/>)")->isBasicKnowledge());
    }

    void countsTheTimeOfThinking()
    {
        auto now = 0ms;
        // The clock reads the local variable by reference, so it must not be used after this
        // function ends. cleanup() removes it.
        ElapsedClock::setClock([&] { return now; });
        const auto question = load("<Q/>");
        const auto think = [&](std::chrono::milliseconds time) {
            question->startTimeUsed();
            now += time / 2;
            // A second start must not begin anew. If it did, the first half would be lost and 2.7
            // seconds would count as 1 instead of 2.
            question->startTimeUsed(); // goes on
            now += time / 2;
            question->stopTimeUsed();
            return question->timeUsed();
        };
        // Stopping a clock that was not started adds nothing.
        question->stopTimeUsed();
        QCOMPARE(question->timeUsed(), 0u);
        QCOMPARE(think(2700ms), 2u);
        // One stretch counts for 300 seconds at most: 2.7 + 300 is 302.7, shown as 302 whole
        // seconds.
        QCOMPARE(think(7min), 302u);
        question->resetTimeUsed();
        QCOMPARE(question->timeUsed(), 0u);
        // The reset drops the whole seconds but keeps the fraction of 0.7, so 0.7 + 0.6 gives 1.3
        // and thus 1. Without it the result would be 0.
        QCOMPARE(think(600ms), 1u); // with the rest of the 2.7 seconds
    }
};

// Q_OBJECT is used in a .cpp, so the generated .moc has to be included after the class or the
// program does not link.
QTEST_GUILESS_MAIN(TestQuestionVariants)
#include "tst_QuestionVariants.moc"
