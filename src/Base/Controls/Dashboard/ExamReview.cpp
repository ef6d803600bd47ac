/*
 * Loads a past exam and starts it in review mode. open() refuses while an exam or a practice runs
 * and ignores calls while a request is pending or the application is offline. When the request is
 * done, it compares the stored exam with the one from before to tell whether a new one has come,
 * and then shows it or an error.
 */
#include "ExamReview.h"

#include "Accessors.h"
#include "Enum.h"
#include "ExamClass.h"
#include "ExamSimulationCompilation.h"
#include "ExamSimulationContainer.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "PracticeData.h"
#include "PracticeDataContainer.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "WhileHere.h"

#include <QPointer>

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

/// What runs here would be lost.
bool isPractising()
{
    return status().isAt(Screen::Exam | Screen::Busy);
}

/// The service has replaced them since.
bool areQuestionsGone(const ExamSimulationCompilation &exam)
{
    // One class that still has questions is enough to open the exam. An exam without classes
    // counts as gone, too, since all_of is true for an empty list.
    return std::ranges::all_of(exam.examClassList(), [](const auto &examClass) {
        return examClass->practiceQuestionList().isEmpty();
    });
}

void showExam(const std::shared_ptr<PracticeData> &record)
{
    if (areQuestionsGone(*record->exam()))
        return showMessage(getText(u"LearningState.QuestionsGone"_s));
    status().setShowDashboard(false);
    record->startReview();
    ExamSimulationContainer &exam = SessionData::examSimulation();
    exam.initialize(record->practiceType());
    exam.setReviewMode(Enum::REVIEW_All);
    if (record->isProfessional())
        exam.startbGQExam(record);
    else
        exam.startExam(record);
}

} // namespace

void ExamReview::open(const QString &examSimulationId)
{
    if (isPractising()) {
        return showMessage(getText(u"LearningState.ExitPracticeMode"_s));
    }
    // Shared by all calls, so a second click on any row waits for the first. The pointer becomes
    // null when the request is deleted, which also allows the next load.
    static QPointer<const Request> loading;
    const bool isLoading = loading && loading->outcome() == Request::Outcome::Pending;
    if (isLoading || status().offlineMode())
        return;
    // The copy in the callback keeps the old record alive, so a new one cannot get the same
    // address and be taken for it.
    const auto before = SessionData::practiceData().examData();
    const Request *request = status().currentProductId() == Enum::PRODUCT_BGQ
                                 ? requests().loadBGQExamSimulation(examSimulationId)
                                 : requests().loadExamSimulation(examSimulationId);
    loading = request;
    // The row may show another exam by then, or be gone.
    QObject::connect(request, &Request::done, request, whileHere([before] {
                         const auto loaded = SessionData::practiceData().examData();
                         // An answer without the exam leaves the last one in its place.
                         if (loaded && loaded != before && loaded->exam())
                             return showExam(loaded);
                         showError(getText(u"Error.Failed"_s));
                     }));
}
