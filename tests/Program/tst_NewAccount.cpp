/*
 * Registers a student on the screen, answers one question, logs off and logs in again, to see that
 * the account and the progress are still there. The test slots share one running program and
 * QtTest runs them in the order of declaration, so the second begins on the screen where the first
 * ends. Taps and typing find their target by the text that a string key has on the screen.
 */
#include <QTest>

#include "ComponentTest.h"
#include "ConfigContainer.h"
#include "Enum.h"
#include "EventLoop.h"
#include "FlashCard.h"
#include "IQuestion.h"
#include "IScreenServices.h"
#include "LoadingSplashScreen.h"
#include "MultipleChoiceAnswer.h"
#include "PopUpStack.h"
#include "PracticeQuestionContainer.h"
#include "QuestionCacheContainer.h"
#include "RegisterBoxMR.h"
#include "RunningProgram.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "Student.h"
#include "TextField.h"

using namespace Qt::StringLiterals;
using Failure = LearningService::Failure;

/// A new student's way from the first start to the second log-in.
class tst_NewAccount : public QObject
{
    Q_OBJECT

private slots:
    void aLostReplyLeavesOneAccount()
    {
        // Set before the start, so that the program opens with the registration form. The state is
        // STATE_Login all the same.
        SessionData::config().set(u"startWithRegister"_s, u"true"_s);
        m_program.start();
        QTRY_VERIFY(find(u"CreateAccount.FirstName"_s));
        QTRY_VERIFY(!Application::instance().preloader());
        QCOMPARE(m_program.state(), Enum::STATE_Login);

        type(u"CreateAccount.FirstName"_s, u"Lena"_s);
        type(u"CreateAccount.LastName"_s, u"Berg"_s);
        type(u"Login.Email"_s, Login);
        type(u"Login.Password"_s, Password);
        type(u"CreateAccount.RepeatPassword"_s, Password);
        tap(u"Command.Forward"_s);
        QTRY_COMPARE(box()->registerCurrentStage(), RegisterBox::Terms);
        tap(u"GTC.Accept"_s);
        tap(u"CreateAccount.Accept"_s);
        QTRY_COMPARE(box()->registerCurrentStage(), RegisterBox::Privacy);
        tap(u"DataPrivacy.Accept"_s);

        // The app looks for it before it says anything.
        m_program.service().setFailure(Failure::StoredNoReply, 1);
        // The reply to one request gets lost here, yet the registration has to reach its result
        // stage without another tap.
        tap(u"CreateAccount.Accept"_s);
        QTRY_COMPARE(box()->registerCurrentStage(), RegisterBox::Result);
    }

    void theNewStudentLearnsAndFindsTheProgressAgain()
    {
        tap(u"MainMenu.StartGuided"_s);
        // The terms are accepted already.
        QTRY_COMPARE(m_program.state(), Enum::STATE_StartScreen);
        QTRY_VERIFY(!PopUpStack::instance().isPopUpVisible());
        QCOMPARE(SessionData::student().firstname(), u"Lena"_s);
        QCOMPARE(rightAnswers(), 0);

        PracticeQuestionContainer &practice = SessionData::practiceQuestions();
        // The question comes from the same product that rightAnswers() counts, so answering it
        // must move that count from 0 to 1.
        const auto &questions = SessionData::getQuestionsByProductId(Enum::PRODUCT_SANDREEF).questionList();
        practice.initialize(Enum::PRACTICE_FlashCard);
        practice.startPractice({questions[0]->questionId()});
        QTRY_COMPARE(m_program.state(), Enum::STATE_Question);
        QTRY_VERIFY(!m_program.window().contentItem()->findChild<LoadingSplashScreen *>());
        // childItems() follows what is drawn and findChildren() follows QObject ownership, so each
        // layer of the window is searched on its own.
        for (const QQuickItem *layer : m_program.window().contentItem()->childItems()) {
            for (auto *answer : layer->findChildren<MultipleChoiceAnswer *>()) {
                if (answer->correctAnswer())
                    answer->click();
            }
        }
        QVERIFY(StatusManager::instance().back());
        QTRY_COMPARE(m_program.state(), Enum::STATE_StartScreen);
        QCOMPARE(rightAnswers(), 1);

        IScreenServices::instance().exit(true);
        tap(u"MessageBox.Yes"_s);
        QTRY_COMPARE(m_program.state(), Enum::STATE_Login);
        // The count falls to 0 with the log-off. The 1 after the next log-in is therefore no
        // leftover of this session.
        QCOMPARE(rightAnswers(), 0);
        type(u"Login.Email"_s, Login);
        type(u"Login.Password"_s, Password);
        tap(u"Command.Login"_s);
        QTRY_COMPARE(m_program.state(), Enum::STATE_StartScreen);
        QCOMPARE(rightAnswers(), 1);
    }

private:
    const QString Login = u"lena.berg@example.org"_s;
    const QString Password = u"road24"_s;

    static int rightAnswers()
    {
        return SessionData::getFlashCardByProductId(Enum::PRODUCT_SANDREEF).correctCount();
    }
    // Null while nothing on the screen shows the text. Callers wait on that.
    QQuickItem *find(const QString &textKey)
    {
        return ComponentTest::find(m_program.window(), SessionData::stringTable().getText(textKey));
    }
    // Looked up anew on each call and null without a form, so wait for one of its fields first.
    const RegisterBox *box() { return m_program.window().contentItem()->findChild<RegisterBox *>(); }
    /// Once nothing covers the button.
    void tap(const QString &textKey)
    {
        QTRY_VERIFY(!m_program.window().contentItem()->findChild<LoadingSplashScreen *>());
        // The wait also ends when nothing shows the text; the tap below then decides.
        QTRY_VERIFY(!find(textKey) || find(textKey)->isEnabled());
        QVERIFY(m_program.tap(textKey));
    }
    // Finds the field by its prompt. The tap gives it the focus, since the keys go to the window
    // and not to a certain field.
    void type(const QString &promptKey, const QString &text)
    {
        tap(promptKey);
        // The text has to stay within Latin-1, as toLatin1() turns other letters into 0.
        for (const QChar letter : text)
            QTest::keyClick(&m_program.window(), letter.toLatin1());
    }

    RunningProgram m_program;
};

int main(int argc, char **argv)
{
    // Declared first, so that it exists before the test builds its RunningProgram and is destroyed
    // after it.
    EventLoop application(argc, argv);
    tst_NewAccount test;
    return QTest::qExec(&test, argc, argv);
}

#include "tst_NewAccount.moc"
