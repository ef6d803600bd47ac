/*
 * Drives the exam screen through a simulated student who taps items, types keys and reads labels,
 * then checks the result both on screen and in the session's exam container. Each test builds its
 * own student, which puts on the edition, shows the start screen and sets English before an exam
 * is begun. From there the tests reach the exam by its screen state, by a row of the choice, or
 * with questions handed in as XML. Helpers render a frame before they look, because items appear
 * and vanish as the view follows its state. Most tests run once as tablet and once as phone.
 */
#include <QTest>

#include "Base/TestXml.h"
#include "BaseEdition.h"
#include "CustomIconButton.h"
#include "ElapsedClock.h"
#include "Enum.h"
#include "ExamSimulationCompilation.h"
#include "ExamSimulationContainer.h"
#include "IQuestion.h"
#include "IQuestionVariant.h"
#include "ItemRenderer.h"
#include "MultipleChoiceAnswer.h"
#include "NumericQuestionVariant.h"
#include "PopUpStack.h"
#include "PracticeData.h"
#include "PracticeDataContainer.h"
#include "QuestionView.h"
#include "StatusManager.h"
#include "StringTableContainer.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

ExamSimulationContainer &run()
{
    return SessionData::examSimulation();
}

/// A student of the partner edition.
class PartnerStudent : public UiTest
{
public:
    explicit PartnerStudent(bool phone) : UiTest(phone, u"partner"_s)
    {
        // The edition is put on before the first screen is shown, and English is set last; the
        // label texts compared below, such as "Answered: 0 of 30", depend on that language.
        wearBaseEdition(*this, phone, Enum::ApplicationKey_BDLZ);
        showScreen(Enum::STATE_StartScreen);
        SessionData::stringTable().setActiveLanguageKey(u"EN"_s);
    }
    // The clock is set through a static call and would outlive the student. Resetting it here also
    // covers a test that returns early from a failed check.
    ~PartnerStudent() { ElapsedClock::setClock({}); }

    void beginExam()
    {
        showScreen(Enum::STATE_ExamSimulationRUZ);
        settle();
        seekAnswers();
    }
    /// Any kind of question can come first, or one that begins with a video.
    void seekAnswers()
    {
        // Goes forward until the first choice answer is in view. The current index afterwards is
        // therefore not fixed, so tests read it instead of assuming 0.
        while (!part<QQuickItem>("mcAnswer1"))
            tapPart("btnNext");
    }
    void beginExamWith(const QByteArray &questions)
    {
        // The fragment is wrapped in a class B exam, so the test decides which questions come and
        // in what order. Unlike beginExam, this does not seek answers: the first question stays in
        // view.
        const auto exam = std::make_shared<ExamSimulationCompilation>(
            Enum::PRODUCT_GEARLING, TestXml("<Exam ExamSimulationId='chosen' ExamModelId='1'>"
                                            "<C LicenseClassKey='B'>" +
                                            questions + "</C></Exam>"));
        run().initialize(Enum::PRACTICE_ExamSimulation);
        run().startExam(SessionData::practiceData().startExamData(Enum::PRACTICE_ExamSimulation, exam));
        settle();
    }
    /// Pictures that do not come keep no exam waiting.
    void settle()
    {
        // The comma expression runs anew on each poll: finish the images, render, then judge. The
        // extra parentheses keep the commas from splitting the macro's argument.
        QTRY_VERIFY((finishImages(), frame(),
                     StatusManager::instance().currentState() == Enum::STATE_ExamSimulationRUZ &&
                         part<PushButton>("btnNext") && !popUps().isPopUpVisible() && !isCovered()));
    }
    void tapPart(const char *name)
    {
        QTRY_VERIFY((frame(), !isCovered() && part<QQuickItem>(name)));
        picture(); // has everything in its place
        // The part is looked up again after the wait and the picture, so no pointer from before
        // the rendering is used.
        tap(part<QQuickItem>(name));
        frame();
    }
    void answerRightly()
    {
        for (const char *name :
             {"mcAnswer1", "mcAnswer2", "mcAnswer3", "mcAnswer4", "scAnswer1", "scAnswer2", "scAnswer3"}) {
            auto *answer = part<MultipleChoiceAnswer>(name);
            // Names that the current question does not show give null and are passed over, so one
            // list serves questions with any number of answers.
            if (answer && answer->correctAnswer())
                answer->click();
        }
        // The cast gives null for a question that is not numeric, and the clicks above have then
        // done all the work.
        const auto *numbers =
            qobject_cast<NumericQuestionVariant *>(run().currentQuestion()->currentVariant());
        if (!numbers)
            return;
        typeOnTheScreen("tiNumericAnswer1", numbers->correctAnswer1());
        if (numbers->answerCount() > 1)
            typeOnTheScreen("tiNumericAnswer2", numbers->correctAnswer2());
    }
    QString words(const char *name)
    {
        const auto *label = part<QQuickItem>(name);
        // A missing label reads as empty text, so a comparison fails instead of dereferencing
        // null.
        return label ? label->property("text").toString() : QString();
    }

private:
    /// With the keys below the picture
    void typeOnTheScreen(const char *input, double number)
    {
        tapPart(input);
        // Whole numbers get no decimals: 120.0 becomes "120" and is tapped as 1, 2, 0.
        const QString digits = QString::number(number);
        for (const QChar digit : digits)
            tap(find(digit));
        frame();
    }
    void finishImages()
    {
        // The queue is checked again after each image, so one that is added meanwhile is finished
        // too.
        while (!images().queue.isEmpty())
            images().finishNext(false);
    }
};

} // namespace

/// The exam of the partner edition, and the choice before it.
class TestExamSimulationViewRUZ : public QObject
{
    Q_OBJECT

    static void bothForms()
    {
        QTest::addColumn<bool>("phone");
        QTest::newRow("tablet") << false;
        QTest::newRow("phone") << true;
    }

private slots:
    void beginsOneExamOfTheChosenForm_data() { bothForms(); }
    void beginsOneExamOfTheChosenForm()
    {
        QFETCH(bool, phone);
        PartnerStudent t(phone);
        const auto open = [&t] {
            t.showScreen(Enum::STATE_ExamSimulation);
            QTRY_VERIFY((t.frame(), t.find(u"Short exam B"_s) && !t.isCovered()));
        };
        open();
        // Closing the choice without choosing must lead back to the start screen.
        t.popUps().closeTopMostPopUp();
        t.waitUntilUncovered();
        QCOMPARE(StatusManager::instance().currentState(), Enum::STATE_StartScreen);

        open();
        auto *row = qobject_cast<ItemRenderer *>(t.find(u"Short exam B"_s));
        row->click();
        const QString exam = run().examSimulationId();
        // The second click comes before the choice has gone. The id noted between the clicks shows
        // whether it started another exam.
        row->click();
        t.waitUntilUncovered();
        QCOMPARE(StatusManager::instance().currentState(), Enum::STATE_ExamSimulationRUZ);
        QCOMPARE(run().examSimulationId(), exam);
        QCOMPARE(run().count(), 10);
    }

    void theListTakesThePlaceOfTheQuestion_data() { bothForms(); }
    void theListTakesThePlaceOfTheQuestion()
    {
        QFETCH(bool, phone);
        PartnerStudent t(phone);
        t.beginExam();
        QCOMPARE(t.words("lblAnsweredQuestions"), u"Answered: 0 of 30"_s);
        t.part<MultipleChoiceAnswer>("mcAnswer1")->click();
        // The button toggles: three taps count 1, 0, 1 and leave the question marked.
        for (const QString &count : {u"Marked: 1"_s, u"Marked: 0"_s, u"Marked: 1"_s}) {
            t.tapPart("btnMark");
            QCOMPARE(t.words("lblMarkedQuestions"), count);
        }

        QVERIFY(!t.part<QQuickItem>("questionIndexBar"));
        t.tapPart("btnQuestionsView");
        QVERIFY(!t.part<QQuickItem>("boxQuestion"));
        QCOMPARE(t.part<CustomIconButton>("btnQuestionsView")->label(), u"Close list"_s);
        t.tap(t.find(u"Question 7"_s));
        t.frame();
        // The index counts from zero, so "Question 7" is index 6.
        QCOMPARE(run().currentIndex(), 6);
        QVERIFY(t.part<QQuickItem>("boxQuestion"));
        QCOMPARE(t.words("lblPosition"), u"Question 7"_s);
        QCOMPARE(t.words("lblAnsweredQuestions"), u"Answered: 1 of 30"_s);
        // The question that is in sight closes the list, too.
        t.tapPart("btnQuestionsView");
        t.tap(t.find(u"Question 7"_s));
        t.frame();
        QVERIFY(t.part<QQuickItem>("boxQuestion"));
    }

    void changesTheLanguageAndKeepsTheAnswers_data() { bothForms(); }
    void changesTheLanguageAndKeepsTheAnswers()
    {
        QFETCH(bool, phone);
        PartnerStudent t(phone);
        t.beginExam();
        t.part<MultipleChoiceAnswer>("mcAnswer2")->click();
        const QString question = t.words("lblQuestion");
        const int index = run().currentIndex();

        // A tap beside the menu does nothing else.
        t.tapPart("btnExamLanguage");
        QVERIFY(t.part<QQuickItem>("grpLanguages"));
        // The tap lands while the menu is open, so it closes the menu and the index must stay as
        // it was.
        t.tapPart("btnNext");
        QVERIFY(!t.part<QQuickItem>("grpLanguages"));
        QCOMPARE(run().currentIndex(), index);

        t.tapPart("btnExamLanguage");
        t.tapPart("lblFR");
        QVERIFY(!t.part<QQuickItem>("grpLanguages"));
        QTRY_COMPARE((t.frame(), t.part<CustomIconButton>("btnExamLanguage")->label()), u"Français"_s);
        // Checked before the comparison, since a missing label would also differ from the English
        // text.
        QVERIFY(!t.words("lblQuestion").isEmpty());
        QVERIFY(t.words("lblQuestion") != question);
        QVERIFY(t.part<MultipleChoiceAnswer>("mcAnswer2")->selected());
        // The widths must hold in French on both forms, whatever the length of the words.
        QCOMPARE(t.part<QQuickItem>("btnQuestionsView")->width(), 200);
        QCOMPARE(t.part<QQuickItem>("btnFinish")->width(), 100);
        t.tapPart("btnNext");
        QCOMPARE(run().countAnswered(), 1);
    }

    void theKeyboardGoesIntoTheMenuAndBack()
    {
        PartnerStudent t(false);
        t.beginExam();
        auto *button = t.part<PushButton>("btnExamLanguage");
        // Escape leaves the menu without choosing, Return takes the focused entry. Return comes
        // last because the language checked after the loop is its result.
        for (const Qt::Key key : {Qt::Key_Escape, Qt::Key_Return}) {
            button->forceActiveFocus(Qt::TabFocusReason);
            QTest::keyClick(&t.window(), Qt::Key_Return);
            QVERIFY(t.part<PushButton>("lblDE")->hasKeyboardFocus());
            QTest::keyClick(&t.window(), key);
            QVERIFY(!t.part<QQuickItem>("grpLanguages"));
            QVERIFY(button->hasKeyboardFocus());
        }
        QCOMPARE(SessionData::stringTable().activeLanguageKey(), u"DE"_s);
    }

    void endsInTimeAndShowsWhatWasRight()
    {
        PartnerStudent t(false);
        t.beginExam();
        // A reading of 44 means that less than 45 minutes remain, so moving the clock on by 45
        // minutes passes the end.
        QTRY_COMPARE((t.frame(), t.words("lblRemainingtime").left(2)), u"44"_s);
        t.answerRightly();
        // The time is computed once, when the lambda is made, so the clock then stands still at
        // that moment.
        ElapsedClock::setClock([late = ElapsedClock::now() + 45min] { return late; });
        QTRY_COMPARE((t.frame(), StatusManager::instance().currentState()), Enum::STATE_ExamSimulationResult);
        t.tapPart("btnOk");
        t.waitUntilUncovered();
        QCOMPARE(run().countAnswered(), 1);

        t.tapPart("btnShowQuestions");
        // The questions are shown again in the same screen state as the exam, which is why settle
        // can wait for them.
        t.settle();
        t.seekAnswers();
        QVERIFY(t.part<MultipleChoiceAnswer>("mcAnswer1")->showFeedback());
        QCOMPARE(t.words("lblExamClass"), u"Class B"_s);
        QVERIFY(!t.part<QQuickItem>("btnHelp"));
        QCOMPARE(t.part<PushButton>("btnFinish")->label(), u"Close"_s);
    }

    /// The device chooses from all questions where the service names none.
    void asksQuestionsOfAllKinds_data() { bothForms(); }
    void asksQuestionsOfAllKinds()
    {
        QFETCH(bool, phone);
        PartnerStudent t(phone);
        t.beginExamWith("<Q QuestionId='1102'/><Q QuestionId='1305'/><Q QuestionId='1106'/>"
                        "<Q QuestionId='2101'/><Q QuestionId='2103'/>");
        QVERIFY(!t.part<QQuickItem>("mcAnswer1"));
        QVERIFY(t.part<PushButton>("btnStartVideo"));
        QVERIFY(!t.part<QQuickItem>("btnShowQuestion"));
        // Sets the count of starts to its maximum instead of playing the video, which brings up
        // the button that leads to the question.
        run().currentQuestion()->currentVariant()->setVideoStarted(QuestionView::MaxVideoStarts);
        t.frame();
        t.tapPart("btnShowQuestion");
        for (int i = 0; i < run().count(); ++i) {
            t.answerRightly();
            t.tapPart("btnNext");
        }
        QCOMPARE(run().countCorrectAnswered(), run().count());
    }

    void aClassHasNoTimeLimit_data() { bothForms(); }
    void aClassHasNoTimeLimit()
    {
        QFETCH(bool, phone);
        PartnerStudent t(phone);
        // Set before the exam starts, so that the view is built with it.
        SessionData::config().set(u"presentationSystemMode"_s, u"1"_s);
        t.beginExamWith("<Q QuestionId='2101'/>");
        // Shows that the view is up, so the missing time label below means something.
        QCOMPARE(t.words("lblPosition"), u"Question 1"_s);
        QVERIFY(!t.part<QQuickItem>("lblRemainingtime"));
    }
};

// The test class with Q_OBJECT is declared in a source file, so its generated moc code has to be
// included at the end.
QTEST_MAIN(TestExamSimulationViewRUZ)
#include "tst_ExamSimulationViewRUZ.moc"
