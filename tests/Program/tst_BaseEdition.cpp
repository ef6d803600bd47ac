/*
 * Plays a student who works through the program by taps and typed text, in tablet and in phone
 * form. Without arguments main() runs its own executable again for one test row after another and
 * counts the rows that fail; with a row's name it hands that to QTest. Within a row start() leads
 * to the log-in and logIn() to the start screen, and answer() picks the right answer by the
 * question's number. The outcome is then read from SessionData.
 */
#include <QProcess>
#include <QTest>

#include "Base/TestXml.h"
#include "ComponentTest.h"
#include "ConfigContainer.h"
#include "Enum.h"
#include "EventLoop.h"
#include "ExamSimulationCacheContainer.h"
#include "ExamSimulationContainer.h"
#include "ExamSimulationStatistic.h"
#include "FlashCard.h"
#include "FlashCardQuestion.h"
#include "Guide.h"
#include "IQuestion.h"
#include "IQuestionVariant.h"
#include "PopUpStack.h"
#include "PracticeQuestionContainer.h"
#include "QuestionCacheContainer.h"
#include "QuestionView.h"
#include "RunningProgram.h"
#include "Screens.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "TextArea.h"
#include "TextField.h"

using namespace Qt::StringLiterals;

namespace {

// Questions of the demo school
constexpr qint64 Video = 1102;      // the second of three answers is right
constexpr qint64 Several = 1105;    // the first two of three
constexpr qint64 Single = 1106;     // the second of three
constexpr qint64 OneNumber = 2104;  // 12.5
constexpr qint64 TwoNumbers = 2103; // 18 and 36

} // namespace

/// Students of the base edition meet every kind of question, in a practice and in an exam. Each row takes a
/// process of its own.
class tst_BaseEdition : public QObject
{
    Q_OBJECT

    static constexpr int Long = RunningProgram::Long;

private:
    // QTest finds data by the name of the test, so the slots' own _data functions call this one.
    // The column must be called like the variable in QFETCH.
    static void bothForms_data()
    {
        QTest::addColumn<MobileApplication::Form>("form");
        QTest::newRow("tablet") << MobileApplication::Form::Tablet;
        QTest::newRow("phone") << MobileApplication::Form::Phone;
    }

private slots:
    void learns_data() { bothForms_data(); }
    // Three stages build on one another: a practice, an exam with four of the same questions, and
    // a new log-in after which the exam count and the last answers must still be there.
    void learns()
    {
        QFETCH(MobileApplication::Form, form);
        start(form);
        logIn();

        PracticeQuestionContainer &practice = SessionData::practiceQuestions();
        practice.initialize(Enum::PRACTICE_FlashCard);
        practice.startPractice({Single, Several, OneNumber, TwoNumbers, Video});
        for (const qint64 question : {Single, Several, OneNumber, TwoNumbers, Video}) {
            QTRY_COMPARE_WITH_TIMEOUT(currentQuestion(practice), question, Long);
            // Single has its answers under scAnswer, the other questions with choices under
            // mcAnswer. For the two number questions the prefix goes unused.
            answer(*practice.currentQuestion(), question == Single ? "scAnswer" : "mcAnswer");
            QVERIFY(m_program.tapPart("btnNext"));
            // The first tap on btnNext has the answer judged, the second goes on. Without this
            // wait the second could come too early.
            QTRY_VERIFY_WITH_TIMEOUT(practice.currentQuestion()->currentVariant()->correct(), Long);
            QVERIFY(m_program.tapPart("btnNext"));
        }
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_StartScreen, Long);

        // The service composes exams by chance, this one is known.
        SessionData::examSimulationCache().cleanup(true);
        // The order of the Q elements is the order in which the loop below expects the questions.
        // Single is left out, so mcAnswer fits all of them.
        SessionData::examSimulationCache().loadFromXML(TestXml(
            "<L><Exam ExamSimulationId='known' LicenseClasses='4'><C LicenseClass='8192' LicenseClassKey='G'>"
            "<Q QuestionId='1105'/><Q QuestionId='2104'/><Q QuestionId='2103'/></C>"
            "<C LicenseClass='4' LicenseClassKey='B'><Q QuestionId='1102'/></C></Exam></L>"));
        // The account may have passed exams already, so the checks below compare with this count
        // plus one.
        const int examCount = SessionData::examSimulationStatistic().countPassedExam();
        Screens::open(Enum::STATE_ExamSimulation);
        ExamSimulationContainer &exam = SessionData::examSimulation();
        for (const qint64 question : {Several, OneNumber, TwoNumbers, Video}) {
            QTRY_COMPARE_WITH_TIMEOUT(currentQuestion(exam), question, Long);
            answer(*exam.currentQuestion(), "mcAnswer");
            QVERIFY(m_program.tapPart("btnNext"));
        }
        QTRY_COMPARE_WITH_TIMEOUT(exam.countCorrectAnswered(), 4, Long);
        QVERIFY(m_program.tapPart("btnFinish"));
        QVERIFY(m_program.tapPart("btnYes"));
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_ExamSimulationResult, Long);
        QCOMPARE(SessionData::examSimulationStatistic().countPassedExam(), examCount + 1);

        StatusManager::instance().returnToLogin();
        logIn();
        QCOMPARE(SessionData::examSimulationStatistic().countPassedExam(), examCount + 1);
        const FlashCard &cards = SessionData::getFlashCardByProductId(Enum::PRODUCT_TARNWICK);
        for (const qint64 question : {Single, Several, OneNumber, TwoNumbers, Video})
            QVERIFY(cards.getQuestion(question)->isLastAnswerCorrect());
    }

    void answersInWords_data() { bothForms_data(); }
    /// Only professional drivers are asked so.
    void answersInWords()
    {
        QFETCH(MobileApplication::Form, form);
        start(form);
        m_program.logIn(u"beginner"_s, u"beginner"_s);
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_ProductSelection, Long);
        QVERIFY(m_program.tap(u"ProductSelection.BGQ"_s));
        waitForStart(Enum::STATE_bGQ_StartScreen);
        const auto questions = SessionData::getQuestionsByProductId(Enum::PRODUCT_BGQ).questionList();
        // The iterator points into the local copy of the list and so stays valid to the end of the
        // method.
        const auto open = std::ranges::find(questions, int(Enum::QUESTIONTYPE_Open), &IQuestion::type);
        QVERIFY(open != questions.end());
        PracticeQuestionContainer &practice = SessionData::practiceQuestions();
        practice.initialize(Enum::PRACTICE_FlashCard);
        practice.startPractice({(*open)->questionId()});
        QVERIFY(m_program.tapPart("txtTask"));
        ComponentTest::part<TextArea>(m_program.window(), "txtTask")->insertText(u"Look twice.\nThen go."_s);
        QVERIFY(m_program.tapPart("btnNext"));
        QTRY_VERIFY_WITH_TIMEOUT(practice.currentQuestion()->currentVariant()->answered(), Long);
        // The model answer stands below the student's until the next tap.
        QTRY_VERIFY_WITH_TIMEOUT(ComponentTest::part<QQuickItem>(m_program.window(), "txtSolution"), Long);
        QVERIFY(m_program.tapPart("btnNext"));
        waitForStart(Enum::STATE_bGQ_StartScreen);
        QVERIFY(SessionData::getFlashCardByProductId(Enum::PRODUCT_BGQ)
                    .getQuestion((*open)->questionId())
                    ->isAnswered());
    }

private:
    void start(MobileApplication::Form form)
    {
        SessionData::config().set(u"applicationKey"_s, QString());
        // On devices the media come before the first screen.
        SessionData::config().set(u"mobile"_s, u"false"_s);
        m_program.start(form);
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_Login, Long);
    }

    template <typename Run>
    static qint64 currentQuestion(const Run &run)
    {
        // Gives 0 while there is no current question, so a waiting comparison can go on asking; no
        // question above has that number.
        return run.currentQuestion() ? run.currentQuestion()->questionId() : 0;
    }

    void logIn()
    {
        m_program.logIn(u"demo"_s, u"demo"_s);
        waitForStart(Enum::STATE_StartScreen);
    }
    void waitForStart(const QString &state)
    {
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), state, Long);
        // The state alone is not enough: something may still cover the screen, and the next tap
        // would miss its part.
        QTRY_VERIFY_WITH_TIMEOUT(!m_program.isCovered() && !PopUpStack::instance().isPopUpVisible(), Long);
    }

    // The number questions return early, the others end with a tap on the second answer. Several
    // taps mcAnswer1 and then mcAnswer2; Single matches no case and gets scAnswer2 alone. A
    // question with other right answers needs a case of its own.
    void answer(const IQuestion &question, const QByteArray &answers)
    {
        switch (question.questionId()) {
        case OneNumber:
            return type("tiNumericAnswer1", u"12,5"_s);
        case TwoNumbers:
            type("tiNumericAnswer1", u"18"_s);
            return type("tiNumericAnswer2", u"36"_s);
        case Several:
            QVERIFY(m_program.tapPart(answers + '1'));
            break;
        case Video:
            // Sets the count of starts to its limit, so the test goes on to the question without
            // playing the video.
            question.currentVariant()->setVideoStarted(QuestionView::MaxVideoStarts);
            QVERIFY(m_program.tapPart("btnShowQuestion"));
        }
        QVERIFY(m_program.tapPart(answers + '2'));
    }
    void type(const char *input, const QString &number)
    {
        QVERIFY(m_program.tapPart(input));
        auto *field = ComponentTest::part<TextField>(m_program.window(), input);
        field->insertText(number);
        // Until then the keys on the screen cover the commands.
        if (Guide::instance().isPhone())
            field->pressEnter();
    }

    RunningProgram m_program;
};

int main(int argc, char **argv)
{
    EventLoop application(argc, argv);
    // QTest reads the argument as function and row: learns:phone runs learns() with the row phone
    // alone.
    if (argc > 1) {
        tst_BaseEdition test;
        return QTest::qExec(&test, argc, argv);
    }
    int failures = 0;
    // A row that fails, crashes or cannot be started gives a value other than 0 and counts as one,
    // so two bad rows make the program return 2.
    for (const char *row : {"learns:tablet", "learns:phone", "answersInWords:tablet", "answersInWords:phone"})
        failures += QProcess::execute(application.applicationFilePath(), {QString::fromLatin1(row)}) != 0;
    return failures;
}

#include "tst_BaseEdition.moc"
