/*
 * Checks that answers outlive a killed process, for the exam and for a perception question. The
 * executable plays both parts: with --until-killed it logs in, does one task, prints one line and
 * idles; otherwise it runs the test, which starts such children one after the other and kills each
 * when its line has come. They share the service and the storage directory of the test's
 * RunningProgram, so what one child leaves behind is there for the next, and at last for the
 * program in the test process itself.
 */
#include <QProcess>
#include <QTest>

#include "BackAction.h"
#include "ComponentTest.h"
#include "ConfigContainer.h"
#include "Enum.h"
#include "EventLoop.h"
#include "ExamSimulationContainer.h"
#include "FileUtil.h"
#include "IQuestion.h"
#include "LoadingSplashScreen.h"
#include "MCQuestionVariant.h"
#include "MultipleChoiceAnswer.h"
#include "PerceptionQuestion.h"
#include "PerceptionQuestionContainer.h"
#include "PopUpStack.h"
#include "RunningProgram.h"
#include "Screens.h"
#include "SessionData.h"

using namespace Qt::StringLiterals;

namespace {

constexpr int AnswerCount = 3;

ExamSimulationContainer &exam()
{
    return SessionData::examSimulation();
}

/// The first one of the menu; null before it has come.
std::shared_ptr<PerceptionQuestion> perceptionQuestion()
{
    return SessionData::perceptionQuestions().mainQuestions().value(0);
}

/// The questions of the exam with what is ticked.
QByteArray answers()
{
    QByteArray list;
    for (const auto &question : exam().questionList()) {
        const auto *choice = dynamic_cast<const MCQuestionVariant *>(question->currentVariant());
        // Question 17 with answer 2 ticked gives "17:2 "; 0 stands for no answer or another kind
        // of variant.
        list += QByteArray::number(question->questionId()) + ':' +
                QByteArray::number(choice && choice->answered() ? choice->givenAnswer() : 0) + ' ';
    }
    return list;
}

bool waitForState(const QString &state)
{
    return QTest::qWaitFor(
        [&] {
            // The state may be reached while the splash screen or a pop-up still lies over it, so
            // these have to be gone as well.
            return RunningProgram::state() == state && !LoadingSplashScreen::isVisible() &&
                   !PopUpStack::instance().isPopUpVisible();
        },
        20000);
}

void report(const QByteArray &answers)
{
    // The flush of Qt::endl matters, as the process does not end by itself and the parent waits
    // for a whole line.
    QTextStream(stdout) << answers << Qt::endl;
}

// Used by the children and by the test process, hence a result instead of a QVERIFY.
bool logIn(RunningProgram &program)
{
    program.start();
    if (!waitForState(Enum::STATE_Login))
        return false;
    program.logIn(LearningService::DemoLogin, LearningService::DemoLogin);
    return waitForState(Enum::STATE_StartScreen);
}

bool takeExam(RunningProgram &program)
{
    Screens::open(Enum::STATE_ExamSimulation);
    if (!waitForState(Enum::STATE_ExamSimulation))
        return false;
    while (exam().countAnswered() < AnswerCount) {
        auto *answer = ComponentTest::part<MultipleChoiceAnswer>(program.window(), "mcAnswer2");
        if (answer)
            answer->click();
        ComponentTest::part<PushButton>(program.window(), "btnNext")->click();
    }
    report(answers());
    return true;
}

/// Tells whether the start screen has a question.
bool startAgain()
{
    // Both outcomes are reports, so the result is true either way; false would end the child with
    // code 1, and its line would be dropped. "not asked" takes the full three seconds.
    report(QTest::qWaitFor([] { return PopUpStack::instance().isPopUpVisible(); }, 3000) ? "asked"
                                                                                         : "not asked");
    return true;
}

/// The menu of the perception questions, with what the service knows of them.
bool openPerceptionQuestions()
{
    Screens::open(Enum::STATE_PerceptionQuestions);
    // The screen can be there before its questions are, so the first of them is waited for
    // separately.
    return waitForState(Enum::STATE_PerceptionQuestions) &&
           QTest::qWaitFor([] { return perceptionQuestion() != nullptr; }, 20000);
}

bool answerPerceptionQuestion(RunningProgram &program)
{
    if (!openPerceptionQuestions())
        return false;
    // The question is set before its screen opens, so that the screen has it from the start.
    SessionData::perceptionQuestions().setCurrentQuestion(perceptionQuestion());
    Screens::open(Enum::STATE_PerceptionQuestion);
    // Looks the button up anew at each call, because it does not exist until the picture has gone.
    const auto button = [&program](const char *name) {
        return ComponentTest::part<PushButton>(program.window(), name);
    };
    // After the look at the picture
    if (!QTest::qWaitFor([&] { return button("mcAnswer2") != nullptr; }, 20000))
        return false;
    button("mcAnswer2")->click();
    button("btnContinue")->click();
    // A click on mcAnswer2 reports "2"; -1 would mean that the click left no answer.
    report(QByteArray::number(perceptionQuestion()->givenAnswer().value_or(-1)));
    return true;
}

/// Does what the student does, tells of it, and goes on until it is killed.
int runUntilKilled(const QString &task, const QString &storage, const QString &service)
{
    RunningProgram program;
    FileUtil::setApplicationStorageDirectory(storage);
    SessionData::config().set(u"httpServiceUrl"_s, service);
    // Without a log-in no task is begun. A task other than "exam" and "perception" counts as a
    // plain start.
    const bool isDone = logIn(program) && (task == "exam"_L1         ? takeExam(program)
                                           : task == "perception"_L1 ? answerPerceptionQuestion(program)
                                                                     : startAgain());
    return isDone ? QCoreApplication::exec() : 1;
}

} // namespace

/// A phone ends an app that it needs the memory of, and tells it nothing.
class TestKilledProgram : public QObject
{
    Q_OBJECT

private:
    /// Lets another process do the task, kills it and gives what it reported.
    static QByteArray kill(const QString &task, RunningProgram &program)
    {
        QProcess killed;
        killed.setProcessChannelMode(QProcess::ForwardedErrorChannel);
        killed.start(QCoreApplication::applicationFilePath(),
                     {u"--until-killed"_s, task, FileUtil::applicationStorageDirectory(),
                      program.service().descriptionAddress()});
        // Gives up after a minute with an empty report; the destructor of QProcess then ends a
        // child that still runs.
        if (!QTest::qWaitFor([&] { return killed.canReadLine() || killed.state() == QProcess::NotRunning; },
                             60000))
            return {};
        const QByteArray report = killed.readLine().trimmed();
        killed.kill();
        killed.waitForFinished();
        // A child that ended by itself, say with code 1 after a failed log-in, has not been killed
        // in the middle of its work, so its report does not count.
        return killed.exitStatus() == QProcess::CrashExit ? report : QByteArray();
    }

private slots:
    void keepsTheAnswers()
    {
        // One for each process
        RunningProgram program;
        // The program of this process has not been started yet; up to here it lends the children
        // its service and storage directory.
        const QByteArray perceived = kill(u"perception"_s, program);
        QCOMPARE(perceived, "2");
        const QByteArray answered = kill(u"exam"_s, program);
        QVERIFY(!answered.isEmpty());

        QVERIFY(logIn(program));
        QVERIFY(program.tap(u"MessageBox.Yes"_s));
        QVERIFY(waitForState(Enum::STATE_ExamSimulation));
        QCOMPARE(exam().countAnswered(), AnswerCount);
        QCOMPARE(answers().trimmed(), answered);
        // The service has that much of it, and offers it at each start.
        BackAction::cancelExam();
        QVERIFY(program.tap(u"MessageBox.Yes"_s));
        QVERIFY(waitForState(Enum::STATE_StartScreen));
        // Another child starts on the same storage after the exam has been cancelled, and no
        // question may come up there.
        QCOMPARE(kill(u"start"_s, program), "not asked");

        QVERIFY(openPerceptionQuestions());
        // The answer was given in the first child, so this process can have it only from what was
        // stored or sent.
        QCOMPARE(perceptionQuestion()->givenAnswer().value_or(-1), 2);
        // The service has it, too.
        QVERIFY(QTest::qWaitFor([] { return SessionData::perceptionQuestions().results().waiting().isEmpty(); }));
    }
};

int main(int argc, char **argv)
{
    EventLoop application(argc, argv);
    const QStringList arguments = QCoreApplication::arguments();
    // value() gives an empty string for a missing argument, so a plain test run goes on to qExec.
    if (arguments.value(1) == "--until-killed"_L1)
        return runUntilKilled(arguments.value(2), arguments.value(3), arguments.value(4));
    TestKilledProgram test;
    return QTest::qExec(&test, argc, argv);
}

#include "tst_KilledProgram.moc"
