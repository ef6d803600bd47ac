#include <QProcess>
#include <QTest>

#include "ConfigContainer.h"
#include "DateUtil.h"
#include "Enum.h"
#include "EventLoop.h"
#include "FileUtil.h"
#include "LessonStatusContainer.h"
#include "LoadingSplashScreen.h"
#include "MessageContainer.h"
#include "RequestManager.h"
#include "RunningProgram.h"
#include "SessionData.h"
#include "StatusManager.h"

using namespace Qt::StringLiterals;

namespace {

constexpr int Patience = 30000;

LessonStatusContainer &lessons()
{
    return SessionData::lessonStatus();
}

MessageContainer &messages()
{
    return SessionData::messages();
}

qsizetype sentCount(const QString &subject)
{
    return std::ranges::count(messages().sentMessages(), subject, &Message::subject);
}

bool waitForState(const QString &state)
{
    return QTest::qWaitFor(
        [&] { return RunningProgram::state() == state && !LoadingSplashScreen::isVisible(); }, Patience);
}

/// Logs in and loads what the school knows.
bool enter(RunningProgram &program, const QString &login)
{
    if (!waitForState(Enum::STATE_Login))
        return false;
    program.logIn(login, login);
    if (!waitForState(Enum::STATE_StartScreen))
        return false;
    IRequest *request = RequestManager::instance().loadLessonStatus();
    bool isDone = false;
    QObject::connect(request, &IRequest::done, request, [&isDone] { isDone = true; });
    return QTest::qWaitFor([&] { return isDone; }, Patience) && lessons().requestSuccess();
}

/// One change of each kind, as the screens make them.
void change()
{
    lessons().classPraxisInfo(u"B"_s)->setNightTripCount(2);
    lessons().topicClassList().first()->topicItemList().first()->addLessonCount(1);
    lessons().setTheoryExamDate(DateUtil::localTime(QDate(2030, 5, 20), QTime(9, 0)));
    messages().markMessageAsRead(101);
    messages().sendMessage(1, u"Clara Holm"_s, u"Killed"_s, u"Does it arrive?"_s);
    lessons().save();
    messages().save();
}

/// Changes something that never reaches the service, and goes on until it is killed.
int changeAndWait(const QString &storage, const QString &service)
{
    RunningProgram program;
    FileUtil::setApplicationStorageDirectory(storage);
    SessionData::config().set(u"httpServiceUrl"_s, service);
    program.start();
    if (!enter(program, u"self"_s))
        return 1;
    // From now on nothing gets through.
    StatusManager::instance().setOfflineMode(true);
    change();
    QTextStream(stdout) << "changed" << Qt::endl;
    return QCoreApplication::exec();
}

} // namespace

/// What the student tells the driving school, in the running app.
class tst_SchoolChanges : public QObject
{
    Q_OBJECT

private slots:
    /// The app is killed before it could send anything. It arrives at the next log-in, once, and under no
    /// other account.
    void changesOutliveTheApp()
    {
        RunningProgram program;
        QProcess killed;
        killed.setProcessChannelMode(QProcess::ForwardedErrorChannel);
        killed.start(
            QCoreApplication::applicationFilePath(),
            {u"--change"_s, FileUtil::applicationStorageDirectory(), program.service().descriptionAddress()});
        QTRY_VERIFY_WITH_TIMEOUT(killed.canReadLine() || killed.state() == QProcess::NotRunning, 90000);
        QCOMPARE(killed.readLine().trimmed(), "changed");
        killed.kill();
        QVERIFY(killed.waitForFinished());

        program.start();
        QVERIFY(enter(program, u"school"_s));
        QCOMPARE(sentCount(u"Killed"_s), 0);
        QCOMPARE(messages().unreadMessageCount(), 1);
        StatusManager::instance().logOff(false);

        for (int i = 0; i < 2; ++i) {
            QVERIFY(enter(program, u"self"_s));
            QTRY_VERIFY_WITH_TIMEOUT(lessons().isSubmitted(), Patience);
            QTRY_COMPARE_WITH_TIMEOUT(sentCount(u"Killed"_s), 1, Patience);
            QCOMPARE(messages().unreadMessageCount(), 0);
            QCOMPARE(lessons().classPraxisInfo(u"B"_s)->nightTripCount(), 2);
            QCOMPARE(lessons().topicClassList().first()->lessonCount(), 3);
            QCOMPARE(lessons().theoryExamDate().date(), QDate(2030, 5, 20));
            StatusManager::instance().logOff(false);
        }
    }
};

int main(int argc, char **argv)
{
    EventLoop application(argc, argv);
    const QStringList arguments = QCoreApplication::arguments();
    if (arguments.value(1) == "--change"_L1)
        return changeAndWait(arguments.value(2), arguments.value(3));
    tst_SchoolChanges test;
    return QTest::qExec(&test, argc, argv);
}

#include "tst_SchoolChanges.moc"
