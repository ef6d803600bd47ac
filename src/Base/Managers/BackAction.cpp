#include "BackAction.h"

#include "Accessors.h"
#include "DocumentStatusContainer.h"
#include "Edition.h"
#include "Enum.h"
#include "EvalManager.h"
#include "ExamSimulationCompilation.h"
#include "ExamSimulationContainer.h"
#include "GetText.h"
#include "IExamSimulationResult.h"
#include "IHostPage.h"
#include "IScreenServices.h"
#include "LessonStatusContainer.h"
#include "PracticeDataContainer.h"
#include "PracticeQuestionContainer.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "WhileHere.h"

#include <cmath>

using namespace Qt::StringLiterals;
using Icon = MessageRequest::Icon;

namespace {

void finishExamSimulation()
{
    SessionData::examSimulation().finishExamSimulation();
}

/// False while the exam runs.
bool closeReview()
{
    if (std::isnan(SessionData::examSimulation().reviewMode()))
        return false;
    finishExamSimulation();
    return true;
}

/// Nothing is asked already, and the exam is not on its way to the result.
bool isExamOpen()
{
    return SessionData::examSimulation().running() && !screen().isPopUpVisible();
}

/// In the exam.
bool hasAnswers()
{
    const auto record = SessionData::practiceData().examData();
    return !record || record->getAnsweredQuestionCount(false) > 0;
}

/// Lines with what the student may still want to look at.
QString openTasks(const ExamSimulationContainer &exam)
{
    QString lines;
    if (const int count = exam.countUnanswered())
        lines += u'\n' + getText("RORU.NotAnswered", QString::number(count));
    if (const int count = exam.countMarked())
        lines += u'\n' + getText("RORU.Marked", QString::number(count));
    return lines;
}

void saveTypedAnswer()
{
    if (status().currentState() == Enum::STATE_Question)
        SessionData::practiceQuestions().saveCurrentAnswer();
}

bool isAnsweringQuestionnaire()
{
    return status().isIn({Enum::STATE_EvalQuestion}) && !EvalManager::instance().isSubmitted();
}

void askToDiscard(const QString &question)
{
    const auto discard = [] {
        SessionData::practiceData().clearExamData({.isCancelled = true});
        status().returnToPrevState();
    };
    screen().showMessage({.message = question,
                          .icon = Icon::Question,
                          .subject = SessionData::examSimulation().running(),
                          .yes = discard});
}

} // namespace

bool BackAction::finishScreen()
{
    // An exam terminal goes on with the next candidate, who begins with the first choice.
    if (edition().isExamTerminal && status().isAt(Screen::WayIn)) {
        status().returnToLogin();
        return true;
    }
    if (status().isAt(Screen::Practice)) {
        saveTypedAnswer();
        SessionData::practiceQuestions().finish([] { status().returnToPrevState(); });
        return true;
    }
    if (status().isAt(Screen::Exam))
        return finishExam();
    if (isAnsweringQuestionnaire()) {
        if (!screen().isPopUpVisible())
            leaveQuestionnaire([] { status().returnToState(Enum::STATE_StartScreen); });
        return true;
    }
    // Nobody waits for these: the device keeps what the service does not have yet.
    if (status().isIn({Enum::STATE_TheoryLesson}))
        SessionData::lessonStatus().save();
    else if (status().isIn({Enum::STATE_Documents, Enum::STATE_UploadDocuments}))
        SessionData::documentStatus().save();
    return status().isAt(Screen::ExamResult) && finishExamResult();
}

void BackAction::leaveQuestionnaire(const std::function<void()> &next)
{
    if (isAnsweringQuestionnaire())
        EvalManager::instance().leave(next);
    else
        next();
}

void BackAction::leaveFor(const std::function<void()> &next)
{
    if (!status().isAt(Screen::Practice))
        return leaveQuestionnaire(next);
    saveTypedAnswer();
    SessionData::practiceQuestions().updateStatusContainer();
    // Whoever gives up the upload, or goes on offline, stays with the question.
    SessionData::practiceData().submit(whileHere([next](bool isSent) {
                                           if (isSent)
                                               next();
                                       }),
                                       {.isShown = true});
}

bool BackAction::finishExam()
{
    ExamSimulationContainer &exam = SessionData::examSimulation();
    if (closeReview() || !isExamOpen())
        return true;
    exam.keepAnswer();
    if (!hasAnswers() && !edition().isExamTerminal) {
        askToDiscard(getText("ExamSimulation.CancelQuestion"));
        return true;
    }
    screen().showMessage({.message = getText("RORU.RealyExit") + openTasks(exam),
                          .icon = Icon::Attention,
                          .subject = exam.running(),
                          .yes = finishExamSimulation});
    return true;
}

void BackAction::cancelExam()
{
    ExamSimulationContainer &exam = SessionData::examSimulation();
    if (closeReview() || !isExamOpen())
        return;
    exam.keepAnswer();
    askToDiscard(hasAnswers() && !edition().isExamTerminal
                     ? getText("ExamSimulation.CancelExam") + openTasks(exam)
                     : getText("ExamSimulation.CancelQuestion"));
}

bool BackAction::finishExamResult()
{
    const auto record = SessionData::practiceData().examData();
    if (record && record->exam() && record->exam()->hasAdditionalParts()) {
        const auto abort = [] {
            SessionData::practiceData().clearExamData();
            status().returnToPrevState();
        };
        screen().showMessage(
            {.message = getText("Question.AbortMultipartExam"), .icon = Icon::Attention, .yes = abort});
        return true;
    }
    if (edition().isExamTerminal && IHostPage::instance()) {
        IHostPage::instance()->call(u"LogOff"_s, {});
        return true;
    }
    const auto result = record ? record->buildExamResult() : nullptr;
    // Each further "back" asks for another rating, and its answer comes to a screen that is gone.
    const auto leaveLater = [record] {
        if (SessionData::practiceData().examData() != record)
            return;
        leaveExam();
        status().returnToPrevState();
    };
    if (result && result->result() == Enum::EXAMRESULT_Passed && screen().showRateBox(leaveLater))
        return true;
    leaveExam();
    return false;
}

void BackAction::leaveExam()
{
    SessionData::practiceData().clearExamData();
    status().notifyRemainingOfflineQuestionCountChanged({.mayWarn = true});
}
