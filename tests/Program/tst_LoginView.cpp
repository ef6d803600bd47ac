/*
 * Plays the way from the log-in form to the start screen with real key presses, clicks and taps.
 * The tests run in their order on one program: failed attempts come first, then a log-in that
 * succeeds on a second try, the two consents, and a look at the language. Screen parts are found
 * by their text in the active language, so a check for a text is also a check of its translation.
 * The service's failure and the language stay as a test leaves them.
 */
#include <QTest>

#include "ComponentTest.h"
#include "DeviceCapabilities.h"
#include "Enum.h"
#include "EventLoop.h"
#include "LoadingSplashScreen.h"
#include "PopUpStack.h"
#include "RunningProgram.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "Student.h"
#include "TextField.h"

using namespace Qt::StringLiterals;
using Failure = LearningService::Failure;

/// The log-in as a student does it, on the real screens and against the learning service. Each test goes on
/// where the last one ended.
class tst_LoginView : public QObject
{
    Q_OBJECT

private slots:
    void initTestCase()
    {
        m_program.start();
        QTRY_VERIFY(shows(u"Command.Login"_s));
        QTRY_VERIFY(!Application::instance().preloader());
    }

    void anUprightPhoneKeepsTheScreenInLandscape()
    {
        QQuickWindow &window = m_program.window();
        const QSize before = window.size();
        const double scale = Application::instance().scaleFactor();
        // Width and height change places as on a turned phone. The content is rotated by 90
        // degrees instead of being laid out anew, so stage and scale stay the same.
        window.resize(before.transposed());
        QTRY_COMPARE(window.contentItem()->rotation(), 90);
        QCOMPARE(DeviceCapabilities::device.stage, before);
        QCOMPARE(Application::instance().scaleFactor(), scale);
        // Where the finger sees the field, it finds it.
        TextField *password = field(u"Login.Password"_s);
        // mapToScene takes the rotation into account, so the click lands where the field is drawn.
        QTest::mouseClick(&window, Qt::LeftButton, {},
                          password->mapToScene(password->boundingRect().center()).toPoint());
        // The focus may go to the field itself or to an input inside it.
        QTRY_VERIFY(password->hasActiveFocus() || password->isAncestorOf(window.activeFocusItem()));
        window.resize(before);
        QTRY_COMPARE(window.contentItem()->rotation(), 0);
    }

    void bothFieldsAreNeeded()
    {
        type(u"new"_s, {});
        QTRY_VERIFY(shows(u"Login.EmptyData"_s));
        // The form is refused on the spot; a splash screen would mean that a log-in had been sent.
        QVERIFY(!LoadingSplashScreen::isVisible());
        QCOMPARE(m_program.state(), Enum::STATE_Login);
        QCOMPARE(field(u"Login.Email"_s)->text(), u"new"_s);
    }

    void aWrongPasswordIsTold()
    {
        StringTableContainer &texts = SessionData::stringTable();
        // The language is changed before the attempt, to see that a refused log-in does not reset
        // it.
        texts.setActiveLanguageKey(u"HI"_s);
        QTRY_VERIFY(shows(u"Login.Email"_s));
        type(u"new"_s, u"wrong"_s);
        // Checked without waiting: the request is on its way as soon as the last key has been
        // pressed.
        QVERIFY(LoadingSplashScreen::isVisible());
        QTRY_VERIFY(shows(u"Login.IncorrectData"_s));
        QVERIFY(!LoadingSplashScreen::isVisible());
        QCOMPARE(texts.activeLanguageKey(), u"HI"_s);
        // The name was right, so it need not be typed again.
        QCOMPARE(field(u"Login.Email"_s)->text(), u"new"_s);
        QCOMPARE(field(u"Login.Password"_s)->text(), QString());

        // Who cannot read it may choose another language, though the service has answered something else
        // since.
        StatusManager::instance().resetLastError();
        texts.setActiveLanguageKey(u"EN"_s);
        // The error has been reset by now, so the form itself must still know what to say in the
        // new language.
        QTRY_VERIFY(shows(u"Login.IncorrectData"_s));
        // theChosenLanguageStays relies on this being the language of the log-in that succeeds.
        texts.setActiveLanguageKey(u"HI"_s);
    }

    void anIncompleteAccountIsTold()
    {
        // The message ends with the code in brackets, which is -1 for DOTNET_Failed.
        const QString reason = SessionData::stringTable().getText(u"Error.InternalServer"_s) + u" (-1)"_s;
        StatusManager::instance().setLastErrorCode(Enum::DOTNET_Failed);
        StatusManager::instance().returnToLogin();
        QTRY_VERIFY(ComponentTest::find(m_program.window(), reason));
    }

    void withoutTheServiceTheStudentMayTryAgain()
    {
        m_program.service().setFailure(Failure::Unavailable);
        type(u"new"_s, u"new"_s);
        QTRY_VERIFY(PopUpStack::instance().isPopUpVisible());
        QTRY_VERIFY(!shows(u"Login.IncorrectData"_s));
        // The service has to be back before the tap, as Retry sends the same log-in again without
        // any typing.
        m_program.service().setFailure(Failure::None);
        QVERIFY(m_program.tap(u"Command.Retry"_s));
        QTRY_COMPARE(m_program.state(), Enum::STATE_AGB);
    }

    void theGatesLeadToTheStartScreen()
    {
        QTRY_VERIFY(!PopUpStack::instance().isPopUpVisible());
        // A tap needs a free screen, and the loading screen may outlast the change of state.
        QTRY_VERIFY(!isCovered());
        QVERIFY(m_program.tap(u"GTC.Accept"_s));
        QVERIFY(m_program.tap(u"Command.Next"_s));
        QTRY_COMPARE(m_program.state(), Enum::STATE_DataPrivacy);
        // Who has just accepted the terms knows of no older policy.
        QVERIFY(!PopUpStack::instance().isPopUpVisible());
        QTRY_VERIFY(!isCovered());
        QVERIFY(m_program.tap(u"DataPrivacy.Accept"_s));
        QVERIFY(m_program.tap(u"Command.Next"_s));
        QTRY_COMPARE(m_program.state(), Enum::STATE_StartScreen);
    }

    /// The edition offers more languages than the account has questions in.
    void theChosenLanguageStays()
    {
        StringTableContainer &texts = SessionData::stringTable();
        // Makes sure that the account really lacks the language, or the checks below would prove
        // nothing.
        QVERIFY(!SessionData::student().hasLanguage(u"HI"_s));
        QCOMPARE(texts.activeLanguageKey(), u"HI"_s);
        QCOMPARE(SessionData::settings().generalLanguage(), u"HI"_s);
        // Compares the text in use with the one asked for by language, so the key alone being
        // right is not enough.
        QCOMPARE(texts.getText(u"Command.Next"_s), texts.getTextByLanguage(u"Command.Next"_s, u"HI"_s));
        texts.setActiveLanguageKey(u"TA"_s);
        QCOMPARE(texts.getText(u"Command.Next"_s), texts.getTextByLanguage(u"Command.Next"_s, u"TA"_s));
    }

private:
    QQuickItem *find(const QString &textKey)
    {
        return ComponentTest::find(m_program.window(), SessionData::stringTable().getText(textKey));
    }
    /// The loading screen takes a moment to go.
    bool isCovered() { return m_program.window().contentItem()->findChild<LoadingSplashScreen *>(); }
    bool shows(const QString &textKey) { return find(textKey) != nullptr; }
    // Null if the prompt is not there or the text belongs to something other than a field.
    TextField *field(const QString &promptKey) { return qobject_cast<TextField *>(find(promptKey)); }

    /// Fills in the form and sends it, all by keyboard.
    void type(const QString &login, const QString &password)
    {
        QQuickWindow &window = m_program.window();
        // Clears what an earlier attempt has left, types the text and presses Return, which leads
        // from the name to the password and from there sends the form. An empty text still presses
        // Return, so a missing password is sent as such.
        const auto enter = [&](const QString &text) {
            QTest::keySequence(&window, QKeySequence::SelectAll);
            QTest::keyClick(&window, Qt::Key_Backspace);
            for (const QChar letter : text)
                QTest::keyClick(&window, letter.toLatin1());
            QTest::keyClick(&window, Qt::Key_Return);
        };
        // Until then it takes the keys.
        QTRY_VERIFY(!isCovered());
        field(u"Login.Email"_s)->forceActiveFocus(Qt::TabFocusReason);
        enter(login);
        enter(password);
    }

    // Shared by the tests, which is why each can go on where the last one ended.
    RunningProgram m_program;
};

int main(int argc, char **argv)
{
    EventLoop application(argc, argv);
    tst_LoginView test;
    return QTest::qExec(&test, argc, argv);
}

#include "tst_LoginView.moc"
