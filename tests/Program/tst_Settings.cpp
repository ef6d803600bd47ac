/*
 * Checks that a background chosen offline reaches the service later, and that an account can be
 * deleted from the settings. For the first, the executable starts itself with --choose, on the
 * storage and the service of the test, and changes the setting in that process. The test then logs
 * in with its own program. The second test needs the session that the first leaves open.
 */
#include <QProcess>
#include <QTest>

#include "ComponentTest.h"
#include "ConfigContainer.h"
#include "DataGroup.h"
#include "DeviceCapabilities.h"
#include "Enum.h"
#include "EventLoop.h"
#include "FileUtil.h"
#include "IScreenServices.h"
#include "ItemRenderer.h"
#include "LoadingSplashScreen.h"
#include "PopUpStack.h"
#include "RunningProgram.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "ThemeManager.h"

using namespace Qt::StringLiterals;

namespace {

// Has to be the name of the third thumbnail, the one with index 2 that chooseBackground clicks.
const QString Chosen = u"bg003"_s;

bool waitForState(const QString &state)
{
    return QTest::qWaitFor(
        [&] { return RunningProgram::state() == state && !LoadingSplashScreen::isVisible(); }, 30000);
}

// False when either screen does not come in time.
bool logIn(RunningProgram &program)
{
    if (!waitForState(Enum::STATE_Login))
        return false;
    program.logIn(LearningService::DemoLogin, LearningService::DemoLogin);
    return waitForState(Enum::STATE_StartScreen);
}

/// Chooses a background without the service.
int chooseBackground(const QString &storage, const QString &service)
{
    RunningProgram program;
    // Set before start(), so that the choice ends up where the test will look for it.
    FileUtil::setApplicationStorageDirectory(storage);
    SessionData::config().set(u"httpServiceUrl"_s, service);
    program.start(MobileApplication::Form::Tablet);
    if (!logIn(program))
        return 1;
    // Goes offline only after the log-in, which needs the service.
    StatusManager::instance().setOfflineMode(true);
    IScreenServices::instance().showPopUp(u"SettingBox"_s);
    // Looks the row up on each call, because the list appears some time after the pop-up is asked
    // for. Null until then.
    const auto thumbnail = [&]() -> ItemRenderer * {
        auto *list = ComponentTest::part<DataGroup>(program.window(), "dgBackgroundSelection");
        return list ? list->rowAt(2) : nullptr;
    };
    if (!QTest::qWaitFor([&] { return thumbnail(); }, 30000))
        return 2;
    thumbnail()->click();
    PopUpStack::instance().closeAll();
    // The exit code tells the stage: 1 for the log-in, 2 for the missing list, 3 for a background
    // that was not taken over.
    return ThemeManager::instance().currentBackground() == Chosen ? 0 : 3;
}

} // namespace

/// What a student sets without the service reaches it all the same.
class tst_Settings : public QObject
{
    Q_OBJECT

private slots:
    void sendsLaterWhatWasChosenOffline()
    {
        QProcess offline;
        offline.setProcessChannelMode(QProcess::ForwardedChannels);
        // The service already has an address here, although m_program has not been started yet.
        offline.start(QCoreApplication::applicationFilePath(),
                      {u"--choose"_s, FileUtil::applicationStorageDirectory(),
                       m_program.service().descriptionAddress()});
        // Events go on here during the wait, as the other process is using this one's service.
        QVERIFY(QTest::qWaitFor([&] { return offline.state() == QProcess::NotRunning; }, 90000));
        QCOMPARE(offline.exitCode(), 0);

        m_program.start(MobileApplication::Form::Tablet);
        QVERIFY(logIn(m_program));
        QCOMPARE(ThemeManager::instance().currentBackground(), Chosen);
        // It is with the service now, and comes from there.
        QTRY_VERIFY(SessionData::settings().pendingSettings().text.isNull());
        // Nothing is pending any more, so the second log-in cannot take the background from there.
        StatusManager::instance().returnToLogin();
        QVERIFY(logIn(m_program));
        QCOMPARE(ThemeManager::instance().currentBackground(), Chosen);
    }

    /// Only this system wants the way inside the app.
    void deletesTheAccount()
    {
        // Has to be set before the settings open, so that they offer the deletion.
        DeviceCapabilities::device.operatingSystem = u"iOS"_s;
        IScreenServices::instance().showPopUp(u"SettingBox"_s);
        // The "Yes" button stands for the question itself: it is there as long as the app asks.
        const auto isAsked = [this] { return ComponentTest::part<QQuickItem>(m_program.window(), "btnYes"); };
        // Who thinks better of it keeps everything.
        QVERIFY(m_program.tapPart("btnDeleteAccount"));
        QVERIFY(m_program.tapPart("btnNo"));
        QTRY_VERIFY(!isAsked());
        // Asks the service and not the app, since the account has to survive there.
        QVERIFY(m_program.service().account(LearningService::DemoLogin));
        QVERIFY(m_program.tapPart("btnDeleteAccount"));
        QVERIFY(m_program.tapPart("btnYes"));
        QVERIFY(waitForState(Enum::STATE_Login));
        // The student hears of it.
        QTRY_VERIFY(PopUpStack::instance().isPopUpVisible());
        QVERIFY(m_program.tap(u"MessageBox.Ok"_s));
        QTRY_VERIFY(!PopUpStack::instance().isPopUpVisible());
        // The log-off alone would also lead to the log-in screen; this shows that the service has
        // really lost the account.
        QVERIFY(!m_program.service().account(LearningService::DemoLogin));
    }

private:
    RunningProgram m_program;
};

int main(int argc, char **argv)
{
    EventLoop application(argc, argv);
    const QStringList arguments = QCoreApplication::arguments();
    // Decides before qExec, which would not accept the option.
    if (arguments.value(1) == "--choose"_L1)
        return chooseBackground(arguments.value(2), arguments.value(3));
    tst_Settings test;
    return QTest::qExec(&test, argc, argv);
}

#include "tst_Settings.moc"
