#include "BackAction.h"

#include "ConfigContainer.h"
#include "Enum.h"
#include "ExamSimulationCompilation.h"
#include "ExamSimulationContainer.h"
#include "IExamSimulationResult.h"
#include "IHostPage.h"
#include "IScreenServices.h"
#include "PracticeDataContainer.h"
#include "PracticeQuestionContainer.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "StringUtil.h"

#include <cmath>

using namespace Qt::StringLiterals;
using Icon = MessageRequest::Icon;

namespace {

StatusManager &status()
{
    return StatusManager::instance();
}

QString text(const char *key)
{
    return SessionData::stringTable().getText(QString::fromLatin1(key));
}

bool isExamTerminal()
{
    return SessionData::config().applicationKey() == Enum::ApplicationKey_EXAM;
}

} // namespace

bool BackAction::finishScreen()
{
    if (status().isIn({Enum::STATE_Question, Enum::STATE_QuestionView}))
        return finishPractice();
    if (status().isIn(
            {Enum::STATE_ExamSimulation, Enum::STATE_ExamSimulationRUZ, Enum::STATE_bGQ_ExamSimulation}))
        return finishExam();
    return status().isIn({Enum::STATE_ExamSimulationResult}) && finishExamResult();
}

bool BackAction::finishPractice()
{
    PracticeQuestionContainer &run = SessionData::practiceQuestions();
    if (status().currentState() == Enum::STATE_Question)
        run.saveCurrentAnswer();
    run.finish([] { status().returnToPrevState(); });
    return true;
}

bool BackAction::finishExam()
{
    ExamSimulationContainer &exam = SessionData::examSimulation();
    const auto finish = [] { SessionData::examSimulation().finishExamSimulation(); };
    if (!std::isnan(exam.reviewMode())) {
        finish();
        return true;
    }
    if (IScreenServices::instance().isPopUpVisible())
        return true;
    const auto record = SessionData::practiceData().examData();
    if (record && record->getAnsweredQuestionCount(false) == 0 && !isExamTerminal()) {
        const auto cancel = [] {
            SessionData::practiceData().clearExamData(true);
            status().returnToPrevState();
        };
        IScreenServices::instance().showMessage(
            {.message = text("ExamSimulation.CancelQuestion"), .icon = Icon::Question, .yes = cancel});
        return true;
    }
    QString question = text("RORU.RealyExit");
    if (const int count = exam.countUnanswered())
        question += u'\n' + StringUtil::fill(text("RORU.NotAnswered"), QString::number(count));
    if (const int count = exam.countMarked())
        question += u'\n' + StringUtil::fill(text("RORU.Marked"), QString::number(count));
    IScreenServices::instance().showMessage({.message = question, .icon = Icon::Attention, .yes = finish});
    return true;
}

bool BackAction::finishExamResult()
{
    const auto record = SessionData::practiceData().examData();
    if (record && record->exam() && record->exam()->hasAdditionalParts()) {
        const auto abort = [] {
            SessionData::practiceData().clearExamData(false);
            status().returnToPrevState();
        };
        IScreenServices::instance().showMessage(
            {.message = text("Question.AbortMultipartExam"), .icon = Icon::Attention, .yes = abort});
        return true;
    }
    if (isExamTerminal() && IHostPage::instance()) {
        IHostPage::instance()->call(u"LogOff"_s, {});
        return true;
    }
    const auto result = record ? record->buildExamResult() : nullptr;
    const auto leaveLater = [] {
        leaveExam();
        status().returnToPrevState();
    };
    if (result && result->result() == Enum::EXAMRESULT_Passed &&
        IScreenServices::instance().showRateBox(leaveLater))
        return true;
    leaveExam();
    return false;
}

void BackAction::leaveExam()
{
    SessionData::practiceData().clearExamData(false);
    status().notifyRemainingOfflineQuestionCountChanged(true);
}
