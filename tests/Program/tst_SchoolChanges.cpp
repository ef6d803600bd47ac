/*
 * Records lessons, an exam date and an answer to a message in a second process whose service has
 * gone silent, kills that process, and checks that everything arrives after the next log-in. The
 * test starts its own executable with --record and keeps in step with it by lines on the standard
 * streams: "ready", a line back, then "changed". Both processes use the same storage directory and
 * the service of the test. The helpers return false or null after a time limit, so the steps can
 * be chained and the first failure ends the chain.
 */
#include <QProcess>
#include <QTest>

#include "ComponentTest.h"
#include "ConfigContainer.h"
#include "DataGrid.h"
#include "DateUtil.h"
#include "DrivingSchool.h"
#include "Enum.h"
#include "EventLoop.h"
#include "FileUtil.h"
#include "IScreenServices.h"
#include "LessonStatusContainer.h"
#include "LoadingSplashScreen.h"
#include "MessageContainer.h"
#include "MonthCalendar.h"
#include "RequestManager.h"
#include "RunningProgram.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "TextArea.h"

using namespace Qt::StringLiterals;

namespace {

constexpr int Patience = RunningProgram::Long;

LessonStatusContainer &lessons()
{
    return SessionData::lessonStatus();
}

MessageContainer &messages()
{
    return SessionData::messages();
}

// Counts exact subjects, so that a message sent twice shows up as 2.
qsizetype sentCount(const QString &subject)
{
    return std::ranges::count(messages().sentMessages(), subject, &Message::subject);
}

// The state alone is not enough, as the splash screen may still cover the new screen.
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
    // The done signal tells that the request has ended; whether it went well is asked of the
    // container.
    return QTest::qWaitFor([&] { return isDone; }, Patience) && lessons().requestSuccess();
}

void leave()
{
    StatusManager::instance().logOff();
    StatusManager::instance().showLogin();
}

/// Waits for the part in whatever is on the screen, and presses it.
bool click(const RunningProgram &program, const char *name)
{
    PushButton *button = nullptr;
    // The lambda assigns the button on each try, so after success it holds the part that was just
    // found.
    const bool isThere = QTest::qWaitFor(
        [&] { return (button = ComponentTest::part<PushButton>(program.window(), name)); }, Patience);
    if (isThere)
        button->click();
    else
        qCritical("There is no %s", name);
    // The name goes to the log because callers pass on nothing but a bool. In the second process
    // it reaches the test's error output.
    return isThere;
}

// Like click(), but hands out the part, or null when the time is over.
template <typename Part>
Part *waitFor(const RunningProgram &program, const char *name)
{
    Part *part = nullptr;
    const bool isThere =
        QTest::qWaitFor([&] { return (part = ComponentTest::part<Part>(program.window(), name)); }, Patience);
    return isThere ? part : nullptr;
}

bool openLessons(const RunningProgram &program)
{
    DrivingSchool::instance().showTheoryLessonView();
    return waitFor<PushButton>(program, "praxisToggleButton") && click(program, "praxisToggleButton");
}

bool recordLessons(const RunningProgram &program)
{
    // Two clicks make the 2 night trips that the test expects in its first round.
    const bool hasTrips = click(program, "increaseNightTripsBtn") &&
                          click(program, "increaseNightTripsBtn") && click(program, "newDriveBtn") &&
                          click(program, "btnSave") && click(program, "theoryToggleButton") &&
                          click(program, "newHourRequestBtn");
    if (!hasTrips || !waitFor<PushButton>(program, "btnSent"))
        return false;
    // The topic has to be selected before btnSent is pressed. The wait after it lets the form go
    // away before the exam date is opened.
    lessons().topicClassList().first()->topicItemList().first()->setSelected(true);
    if (!click(program, "btnSent") || !QTest::qWaitFor([&] { return !program.isCovered(); }, Patience))
        return false;
    lessons().showChangeExamDate();
    auto *calendar = waitFor<MonthCalendar>(program, "dateCalendar");
    if (!calendar)
        return false;
    // The same day is expected by the test after the log-in.
    calendar->setSelectedCalendarDate(DateUtil::localTime(QDate(2030, 5, 20), QTime(0, 0)));
    return click(program, "btnSent");
}

bool answerMessage(const RunningProgram &program)
{
    IScreenServices::instance().showPopUp(u"MailBox"_s);
    auto *list = waitFor<DataGrid>(program, "messageGrid");
    if (!list)
        return false;
    list->setSelectedIndex(0);
    if (!click(program, "btnAnswer") || !waitFor<TextArea>(program, "txtBody"))
        return false;
    // The field was found a moment ago, so this wait ends at once and cannot give null as long as
    // the form stays open.
    waitFor<TextArea>(program, "txtBody")->insertText(u"I will."_s);
    return click(program, "btnSend");
}

/// On a tablet: records everything while the service does not answer any more, and goes on until it is
/// killed.
int recordAndWait(const QString &storage, const QString &service)
{
    // An exit code of 1 to 4 names the stage that failed: log-in, choice of the class, lessons,
    // message.
    RunningProgram program;
    FileUtil::setApplicationStorageDirectory(storage);
    SessionData::config().set(u"httpServiceUrl"_s, service);
    program.start(MobileApplication::Form::Tablet);
    if (!enter(program, u"self"_s))
        return 1;
    DrivingSchool::instance().showTheoryLessonView();
    if (!click(program, "bClassBtn") || !click(program, "btnNext") || !click(program, "praxisToggleButton"))
        return 2;
    // Qt::endl also flushes. Without that the line could stay in the buffer while the test waits
    // for it.
    QTextStream(stdout) << "ready" << Qt::endl;
    // Blocks until the test has silenced the service, so the log-in above still has answers and
    // the records below have none.
    QTextStream(stdin).readLine();
    if (!recordLessons(program))
        return 3;
    if (!answerMessage(program))
        return 4;
    QTextStream(stdout) << "changed" << Qt::endl;
    // Keeps the app alive until the kill, so there is no orderly end at which it could save
    // anything.
    return QCoreApplication::exec();
}

} // namespace

/// What the student tells the driving school, in the running app.
class tst_SchoolChanges : public QObject
{
    Q_OBJECT

private slots:
    /// The service is away and the app is killed. Everything arrives at the next log-in, once, and under no
    /// other account.
    void recordsOutliveTheApp()
    {
        RunningProgram program;
        QProcess killed;
        // Only the error output is passed on; the standard output carries the lines that nextLine
        // reads.
        killed.setProcessChannelMode(QProcess::ForwardedErrorChannel);
        killed.start(
            QCoreApplication::applicationFilePath(),
            {u"--record"_s, FileUtil::applicationStorageDirectory(), program.service().descriptionAddress()});
        // Also stops waiting when the process has ended. The line is then empty and the comparison
        // fails, instead of the test hanging.
        const auto nextLine = [&killed] {
            (void)!QTest::qWaitFor(
                [&] { return killed.canReadLine() || killed.state() == QProcess::NotRunning; }, 90000);
            return killed.readLine().trimmed();
        };
        QCOMPARE(nextLine(), "ready");
        program.service().setFailure(LearningService::Failure::NoReply);
        killed.write("go on\n");
        QCOMPARE(nextLine(), "changed");
        killed.kill();
        QVERIFY(killed.waitForFinished());
        // The service has to answer again before this program starts and logs in.
        program.service().setFailure(LearningService::Failure::None);

        program.start();
        // Another account logs in first on the same storage. It must not send the waiting answer,
        // and its own message stays unread.
        QVERIFY(enter(program, u"school"_s));
        QCOMPARE(sentCount(u"AW: Your next lesson"_s), 0);
        QCOMPARE(messages().unreadMessageCount(), 1);
        leave();

        // The first round finds the 2 trips of the killed app. The click at its end adds one, so
        // the second finds 3, while the answer must still have been sent once.
        for (const int nightTrips : {2, 3}) {
            QVERIFY(enter(program, u"self"_s));
            QTRY_VERIFY_WITH_TIMEOUT(lessons().isSubmitted(), Patience);
            QTRY_COMPARE_WITH_TIMEOUT(sentCount(u"AW: Your next lesson"_s), 1, Patience);
            QCOMPARE(messages().unreadMessageCount(), 0);
            QCOMPARE(lessons().classPraxisInfo(u"B"_s)->practiceTripMinutes(), 135);
            QCOMPARE(lessons().classPraxisInfo(u"B"_s)->nightTripCount(), nightTrips);
            QCOMPARE(lessons().topicClassList().first()->lessonCount(), 3);
            QCOMPARE(lessons().theoryExamDate().date(), QDate(2030, 5, 20));

            // On phones it is a screen, from which the student steps back at once.
            QVERIFY(openLessons(program));
            QVERIFY(click(program, "increaseNightTripsBtn"));
            // Steps back right after the click, without waiting, so the next round shows whether
            // such a quick change is kept.
            StatusManager::instance().back();
            QCOMPARE(RunningProgram::state(), Enum::STATE_StartScreen);
            leave();
        }
    }
};

int main(int argc, char **argv)
{
    EventLoop application(argc, argv);
    const QStringList arguments = QCoreApplication::arguments();
    // The second process takes this way and never reaches the tests.
    if (arguments.value(1) == "--record"_L1)
        return recordAndWait(arguments.value(2), arguments.value(3));
    tst_SchoolChanges test;
    return QTest::qExec(&test, argc, argv);
}

#include "tst_SchoolChanges.moc"
