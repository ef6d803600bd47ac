#include <QTest>

#include "BackAction.h"
#include "ConfigContainer.h"
#include "DocumentStatusContainer.h"
#include "Enum.h"
#include "ExamSimulationCompilation.h"
#include "ExamSimulationContainer.h"
#include "FrameClock.h"
#include "IQuestion.h"
#include "IQuestionVariant.h"
#include "PracticeSession.h"
#include "SchoolSession.h"
#include "SessionData.h"
#include "StatusManager.h"

using namespace Qt::StringLiterals;
using namespace Enum;

namespace {

StatusManager &status()
{
    return StatusManager::instance();
}

void startExam(const QByteArray &furtherParts = {})
{
    SessionData::examSimulation().initialize(PRACTICE_ExamSimulation);
    const auto exam = std::make_shared<ExamSimulationCompilation>(
        1, TestXml("<Exam ExamSimulationId='e-1'><C LicenseClass='4' LicenseClassKey='B' WrongValue='10'>"
                   "<Q QuestionId='10'/><Q QuestionId='11'/><Q QuestionId='12'/></C>" +
                   furtherParts + "</Exam>"));
    SessionData::examSimulation().startExam(
        SessionData::practiceData().startExamData(PRACTICE_ExamSimulation, exam));
}

} // namespace

/// What happens to the work on a screen when the student steps back.
class TestBackAction : public QObject
{
    Q_OBJECT

private slots:
    /// The device keeps it until the service has it.
    void nobodyWaitsForTheDrivingSchool()
    {
        SchoolSession session;
        status().goToState(STATE_StartScreen);
        status().goToState(STATE_Documents);
        SessionData::documentStatus().loadFromXML(TestXml("<DocumentStatus Result='Success'/>"));
        SessionData::documentStatus().setExamTaskRequested(true);
        QVERIFY(session.sent().isNull());
        QVERIFY(status().back());
        QCOMPARE(status().currentState(), STATE_StartScreen);
        session.answer("<DocumentStatus Result='Success'/>");
        QVERIFY(session.sent().contains("SaveDocumentStatus"_L1));
    }

    void aPracticeIsSentFirst()
    {
        PracticeSession session;
        status().goToState(STATE_FlashCard);
        SessionData::practiceQuestions().initialize(PRACTICE_FlashCard);
        SessionData::practiceQuestions().startPractice({10, 11});
        session.typed = {u"1"_s};
        QVERIFY(status().back());
        QCOMPARE(status().currentState(), STATE_Question);
        QCOMPARE(session.service->documents.size(), 1);

        // A second press neither sends nor steps back once more.
        QVERIFY(status().back());
        QCOMPARE(status().currentState(), STATE_Question);
        QCOMPARE(session.service->documents.size(), 1);
        session.service->answer("<ResultList/>");
        FrameClock::instance().advance();
        QCOMPARE(status().currentState(), STATE_FlashCard);
    }

    /// Whoever gives up the upload, or goes on offline, stays with the question.
    void anotherScreenWaitsForTheAnswers()
    {
        PracticeSession session;
        status().goToState(STATE_FlashCard);
        SessionData::practiceQuestions().initialize(PRACTICE_FlashCard);
        SessionData::practiceQuestions().startPractice({10, 11});
        session.typed = {u"1"_s};
        bool hasLeft = false;
        const auto leave = [&hasLeft] { hasLeft = true; };
        BackAction::leaveFor(leave);
        session.service->fail(20);
        session.screen.messages.last().no();
        FrameClock::instance().advance();
        QVERIFY(!hasLeft);

        BackAction::leaveFor(leave);
        session.service->answer("<ResultList/>");
        FrameClock::instance().advance();
        QVERIFY(hasLeft);
    }

    void anUntouchedExamCanBeCancelled()
    {
        PracticeSession session;
        startExam();
        QVERIFY(status().back());
        QCOMPARE(session.screen.messages.last().message, u"[ExamSimulation.CancelQuestion]"_s);
        session.screen.messages.last().yes();
        QCOMPARE(status().currentState(), STATE_StartScreen);
        QVERIFY(!SessionData::practiceData().examData());
    }

    /// The answer that the student has not left yet counts, too.
    void countsTheAnswerOnTheScreen_data()
    {
        QTest::addColumn<std::function<void()>>("leave");
        QTest::addColumn<QStringList>("answers");
        QTest::addColumn<QString>("question");
        const std::function<void()> finish = [] { status().back(); };
        const std::function<void()> cancel = BackAction::cancelExam;
        const QStringList all{u"1"_s, u"1"_s, u"1"_s};
        QTest::newRow("finish after the first")
            << finish << all.first(1) << u"[RORU.RealyExit]\n[RORU.NotAnswered]"_s;
        QTest::newRow("finish after the last") << finish << all << u"[RORU.RealyExit]"_s;
        QTest::newRow("cancel after the first")
            << cancel << all.first(1) << u"[ExamSimulation.CancelExam]\n[RORU.NotAnswered]"_s;
        QTest::newRow("cancel after the last") << cancel << all << u"[ExamSimulation.CancelExam]"_s;
    }
    void countsTheAnswerOnTheScreen()
    {
        QFETCH(std::function<void()>, leave);
        QFETCH(QStringList, answers);
        QFETCH(QString, question);
        PracticeSession session;
        startExam();
        session.typed = answers;
        for (qsizetype i = 1; i < answers.size(); ++i)
            SessionData::examSimulation().move(true);
        leave();
        QCOMPARE(session.screen.messages.last().message, question);
    }

    void anExamIsFinishedOnlyOnRequest()
    {
        PracticeSession session;
        startExam();
        session.typed = {u"1"_s};
        SessionData::examSimulation().move(true);
        PracticeSession::question(12)->currentVariant()->setMarked(true);
        QVERIFY(status().back());
        QCOMPARE(session.screen.messages.last().message,
                 u"[RORU.RealyExit]\n[RORU.NotAnswered]\n[RORU.Marked]"_s);
        QCOMPARE(status().currentState(), STATE_ExamSimulation);
        session.screen.messages.last().yes();
        // On its way to the result the exam can neither be finished again nor discarded.
        const qsizetype asked = session.screen.messages.size();
        QVERIFY(status().back());
        BackAction::cancelExam();
        QCOMPARE(session.screen.messages.size(), asked);
        session.service->answer("<ResultList/>");
        FrameClock::instance().advance();
        QCOMPARE(status().currentState(), STATE_ExamSimulationResult);
    }

    void anExamWithFurtherPartsIsNotLeftByASlip()
    {
        PracticeSession session;
        startExam("<C LicenseClass='4' LicenseClassKey='B' WrongValue='10' ExamSimulationPartIndex='1' "
                  "BaseLicenseClasses='1'><Q QuestionId='13'/></C>");
        status().goToState(STATE_ExamSimulationResult);
        QVERIFY(status().back());
        QCOMPARE(session.screen.messages.last().message, u"[Question.AbortMultipartExam]"_s);
        QCOMPARE(status().currentState(), STATE_ExamSimulationResult);
    }

    void aPassedExamMayLeadToARating()
    {
        PracticeSession session;
        startExam();
        session.typed = {u"1"_s, u"1"_s, u"1"_s};
        for (int i = 0; i < 3; ++i)
            SessionData::examSimulation().move(true);
        SessionData::examSimulation().finishExamSimulation();
        status().returnToState(STATE_StartScreen);
        status().goToState(STATE_ExamSimulationResult);
        session.screen.isRatingDue = true;
        QVERIFY(status().back());
        QCOMPARE(status().currentState(), STATE_ExamSimulationResult);
        QVERIFY(session.screen.endRating);
        const auto endFirst = session.screen.endRating;
        QVERIFY(status().back());
        session.screen.endRating();
        QCOMPARE(status().currentState(), STATE_StartScreen);
        status().goToState(STATE_FlashCard);
        endFirst();
        QCOMPARE(status().currentState(), STATE_FlashCard);
    }
};

QTEST_GUILESS_MAIN(TestBackAction)
#include "tst_BackAction.moc"
