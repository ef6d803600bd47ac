/*
 * Runs the same executable in two roles, chosen in main by the first argument. The test process
 * starts itself again with --exam; that child logs in, answers questions of an exam simulation,
 * prints them as one line and idles until it is killed. The test process then starts its own
 * program on the same service and storage directory, agrees to go on with the exam and compares
 * the answers it finds with the printed line.
 */
#include <QProcess>
#include <QTest>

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

/// The questions of the exam with what is ticked.
QByteArray answers()
{
    QByteArray list;
    for (const auto &question : exam().questionList()) {
        const auto *choice = dynamic_cast<const MCQuestionVariant *>(question->currentVariant());
        // Question 17 with answer 2 ticked gives "17:2 ", and one without an answer, or with
        // another kind of variant, gives 0. The order of the list counts too, since the texts are
        // compared as a whole.
        list += QByteArray::number(question->questionId()) + ':' +
                QByteArray::number(choice && choice->answered() ? choice->givenAnswer() : 0) + ' ';
    }
    return list;
}

bool waitForState(const QString &state)
{
    // Gives false after 20 seconds instead of failing a test, so the child can use it as well,
    // where no test runs.
    return QTest::qWaitFor(
        [&] {
            return RunningProgram::state() == state && !LoadingSplashScreen::isVisible() &&
                   !PopUpStack::instance().isPopUpVisible();
        },
        20000);
}

/// Answers some questions, tells what it did, and goes on until it is killed.
int takeExam(const QString &storage, const QString &service)
{
    RunningProgram program;
    FileUtil::setApplicationStorageDirectory(storage);
    SessionData::config().set(u"httpServiceUrl"_s, service);
    program.start();
    if (!waitForState(Enum::STATE_Login))
        return 1;
    program.logIn(LearningService::DemoLogin, LearningService::DemoLogin);
    if (!waitForState(Enum::STATE_StartScreen))
        return 2;
    Screens::open(Enum::STATE_ExamSimulation);
    if (!waitForState(Enum::STATE_ExamSimulation))
        return 3;
    // btnNext is clicked even if there is no mcAnswer2, so such a question is passed over.
    while (exam().countAnswered() < AnswerCount) {
        auto *answer = ComponentTest::part<MultipleChoiceAnswer>(program.window(), "mcAnswer2");
        if (answer)
            answer->click();
        ComponentTest::part<PushButton>(program.window(), "btnNext")->click();
    }
    // Qt::endl flushes; without it the line could still be in the buffer when the process is
    // killed.
    QTextStream(stdout) << answers() << Qt::endl;
    return QCoreApplication::exec();
}

} // namespace

/// A phone ends an app that it needs the memory of, and tells it nothing.
class tst_KilledExam : public QObject
{
    Q_OBJECT

private slots:
    void goesOnWithItsAnswers()
    {
        RunningProgram program;
        QProcess killed;
        killed.setProcessChannelMode(QProcess::ForwardedErrorChannel);
        killed.start(
            QCoreApplication::applicationFilePath(),
            {u"--exam"_s, FileUtil::applicationStorageDirectory(), program.service().descriptionAddress()});
        // A child that ends early, with 1, 2 or 3 for the screen it did not reach, stops the wait
        // at once.
        QTRY_VERIFY_WITH_TIMEOUT(killed.canReadLine() || killed.state() == QProcess::NotRunning, 60000);
        const QByteArray answered = killed.readLine().trimmed();
        killed.kill();
        QVERIFY(killed.waitForFinished());
        // Proves that the child was still running when it was killed and did not leave in an
        // orderly way.
        QCOMPARE(killed.exitStatus(), QProcess::CrashExit);

        program.start();
        QVERIFY(waitForState(Enum::STATE_Login));
        program.logIn(LearningService::DemoLogin, LearningService::DemoLogin);
        QVERIFY(waitForState(Enum::STATE_StartScreen));
        QVERIFY(program.tap(u"MessageBox.Yes"_s));
        QVERIFY(waitForState(Enum::STATE_ExamSimulation));
        QCOMPARE(exam().countAnswered(), AnswerCount);
        QCOMPARE(answers().trimmed(), answered);
    }
};

int main(int argc, char **argv)
{
    EventLoop application(argc, argv);
    const QStringList arguments = QCoreApplication::arguments();
    if (arguments.value(1) == "--exam"_L1)
        return takeExam(arguments.value(2), arguments.value(3));
    tst_KilledExam test;
    return QTest::qExec(&test, argc, argv);
}

#include "tst_KilledExam.moc"
