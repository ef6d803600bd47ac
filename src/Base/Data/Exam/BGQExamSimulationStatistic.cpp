/*
 * Holds the student's exam results and derives the counts of passed, unrated and remaining exams
 * from them. The service's list replaces everything, after which runs from the device are merged
 * in by exam id. Nothing is merged before the first load, because an unset list means that no
 * results are known yet. Counts and the sorted list are computed anew at each call, so no totals
 * need to be kept in step.
 */
#include "BGQExamSimulationStatistic.h"

#include "Enum.h"
#include "PracticeData.h"
#include "PracticeDataContainer.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "Xml.h"

#include <algorithm>
#include <limits>

void BGQExamSimulationStatistic::loadFromXML(const pugi::xml_node &element)
{
    // Sets an empty list even when the element has no children, which is what tells "no exams"
    // from "not loaded".
    m_results.emplace();
    for (const pugi::xml_node child : Xml::Elements(element))
        m_results->append(BGQExamSimulationResult::fromXML(child));
    emit loaded();
    enqueueDelayedChangeEvent();
}

bool BGQExamSimulationStatistic::isLoaded() const
{
    return m_results && SessionData::isLoaded();
}

void BGQExamSimulationStatistic::applyPracticeData(const PracticeData &run)
{
    // One that was cut off cannot be taken up again. The list is the way back to its answers.
    const auto result = m_results && run.exam() && !SessionData::practiceData().isRunningExam(run)
                            ? BGQExamSimulationResult::fromPracticeData(run)
                            : std::nullopt;
    if (!result)
        return;
    // Replacing the entry with the same id keeps an exam from counting twice against the quota
    // when its run is applied again.
    const auto same =
        std::ranges::find(*m_results, result->examSimulationId, &BGQExamSimulationResult::examSimulationId);
    if (same == m_results->end())
        m_results->prepend(*result);
    else
        *same = *result;
    enqueueDelayedChangeEvent();
}

BGQExamSimulationStatistic::Results BGQExamSimulationStatistic::resultList() const
{
    Results results = m_results.value_or(Results());
    std::ranges::stable_sort(results, std::greater(), &BGQExamSimulationResult::timestamp);
    return results;
}

int BGQExamSimulationStatistic::count(std::initializer_list<int> outcomes) const
{
    // An empty list of outcomes accepts any verdict, but cut-off exams stay out in either case.
    return int(std::ranges::count_if(m_results.value_or(Results()), [&](const BGQExamSimulationResult &exam) {
        return exam.isCompleted &&
               (outcomes.size() == 0 || std::ranges::find(outcomes, int(exam.outcome())) != outcomes.end());
    }));
}

int BGQExamSimulationStatistic::countPassedExam() const
{
    return count({Enum::EXAMRESULT_Passed, Enum::EXAMRESULT_PassedNotRated});
}

int BGQExamSimulationStatistic::countNotRatedExam() const
{
    return count({Enum::EXAMRESULT_NotRated});
}

double BGQExamSimulationStatistic::countRemainingExam() const
{
    const double allowed = SessionData::settings().bGQ_ExamSimulationCount;
    // -1 lifts the limit. Otherwise the result stops at 0: 10 allowed and 12 taken give 0, not -2.
    return allowed == -1 ? std::numeric_limits<double>::infinity() : std::max(0.0, allowed - countExam());
}

#include "moc_BGQExamSimulationStatistic.cpp"
