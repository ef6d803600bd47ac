#include "PracticeDataSubmission.h"

#include "Enum.h"
#include "IRequestManager.h"
#include "PracticeData.h"
#include "PracticeDataContainer.h"
#include "SessionData.h"

#include <algorithm>
#include <numeric>

namespace {

/// An exam that goes on changes nothing yet. One that was cut off can be taken up again, which the student
/// data tell.
bool goesOn(const PracticeData &run)
{
    return SessionData::practiceData().isRunningExam(run);
}

void addMainFlags(AnswerUpload &upload, const PracticeData &run)
{
    const int kind = run.practiceType();
    upload.studentData = upload.studentData || !goesOn(run);
    if (kind == Enum::PRACTICE_Topic || kind == Enum::PRACTICE_GuidedLearnPath)
        upload.topicTree = upload.topicTree2 = true;
    else if (kind == Enum::PRACTICE_Questionnaire)
        upload.questionnaires = true;
    else if (kind == Enum::PRACTICE_ByKnowledge)
        upload.practiceByKnowledge = true;
    else if (run.isExam() && run.completed())
        (kind == Enum::PRACTICE_ForcedExamSimulation ? upload.forcedExamStatistic : upload.examStatistic) =
            true;
}

void addProfessionalFlags(AnswerUpload &upload, const PracticeData &run)
{
    const int kind = run.practiceType();
    const bool isExam =
        kind == Enum::PRACTICE_ExamSimulation || kind == Enum::PRACTICE_bGQ_ExamSimulationReview;
    upload.nvStudentData = upload.nvStudentData || !isExam || !goesOn(run);
    if (kind == Enum::PRACTICE_Topic)
        upload.bgqTopicTree = true;
    else if (kind == Enum::PRACTICE_BKF_Topic)
        upload.bkfTopicTree = true;
    else if (isExam && run.completed())
        upload.nvExamStatistic = true;
}

} // namespace

PracticeDataSubmission::PracticeDataSubmission(const QList<Record> &list, Callback callback,
                                               bool showProgress)
    : m_list(list), m_callback(std::move(callback)), m_showProgress(showProgress)
{
}

int PracticeDataSubmission::getAnsweredQuestionCount(int productId) const
{
    return std::accumulate(m_list.begin(), m_list.end(), 0, [productId](int sum, const Record &run) {
        return run->productId() == productId ? sum + run->getAnsweredQuestionCount(true) : sum;
    });
}

PracticeDataSubmission::Record PracticeDataSubmission::takeDoubtful()
{
    const auto found = std::ranges::find_if(m_list, [this](const Record &record) {
        return record->isShared() && !m_checked.contains(record->timestamp());
    });
    if (found == m_list.end())
        return nullptr;
    m_checked.append((*found)->timestamp());
    return *found;
}

IRequest *PracticeDataSubmission::submit(bool reloadsExams)
{
    std::ranges::stable_sort(m_list, {}, &PracticeData::timestamp);
    pugi::xml_document document;
    AnswerUpload upload;
    upload.showLoading = m_showProgress;
    upload.studentData = upload.examStatistic = upload.forcedExamStatistic = reloadsExams;
    upload.result = document.append_child("Results");
    upload.nvResult = document.append_child("Results");
    for (const Record &run : std::as_const(m_list)) {
        if (run->isProfessional()) {
            run->toXML(upload.nvResult, true);
            addProfessionalFlags(upload, *run);
        } else {
            run->toXML(upload.result, true);
            addMainFlags(upload, *run);
        }
    }
    return IRequestManager::instance().saveAnswers(upload);
}
