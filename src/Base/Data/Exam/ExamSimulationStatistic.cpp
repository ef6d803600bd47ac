#include "ExamSimulationStatistic.h"

#include "Enum.h"
#include "ExamSimulationCompilation.h"
#include "Log4Flex.h"
#include "PracticeData.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusData.h"
#include "Xml.h"

#include <algorithm>
#include <limits>

using namespace Qt::StringLiterals;

namespace {

/// -1 allows any number.
double remaining(double allowed, int taken)
{
    return allowed == -1 ? std::numeric_limits<double>::infinity() : std::max(0.0, allowed - taken);
}

} // namespace

void ExamSimulationStatistic::loadFromXML(const pugi::xml_node &element)
{
    m_examResults.emplace();
    m_mockExamResults.emplace();
    for (const pugi::xml_node child : Xml::Elements(element)) {
        const auto result = ExamSimulationResult::fromXML(child);
        (result.isMockExam ? m_mockExamResults : m_examResults)->append(result);
    }
    emit loaded();
    enqueueDelayedChangeEvent();
}

void ExamSimulationStatistic::loadForcedExamFromXML(const pugi::xml_node &element)
{
    m_forcedExamResults.emplace();
    for (const pugi::xml_node child : Xml::Elements(element))
        m_forcedExamResults->append(ExamSimulationResult::fromXML(child));
    emit loaded();
    enqueueDelayedChangeEvent();
}

void ExamSimulationStatistic::cleanup()
{
    m_examResults.reset();
    m_mockExamResults.reset();
    m_forcedExamResults.reset();
}

bool ExamSimulationStatistic::isLoaded() const
{
    return SessionData::isLoaded() && m_examResults && m_mockExamResults && m_forcedExamResults;
}

void ExamSimulationStatistic::applyPracticeData(const PracticeData &record)
{
    std::optional<Results> &results = record.practiceType() == Enum::PRACTICE_MockExam ? m_mockExamResults
                                      : record.practiceType() == Enum::PRACTICE_ForcedExamSimulation
                                          ? m_forcedExamResults
                                          : m_examResults;
    if (!results || !record.exam()) {
        Log4Flex::error(u"No exam statistic for the exam of %1"_s.arg(record.timestamp()));
        return;
    }
    const auto result = ExamSimulationResult::fromPracticeData(record);
    // An exam that was left before its first part was over has no result yet.
    if (result.classResults.isEmpty())
        return;
    const auto same =
        std::ranges::find(*results, result.examSimulationId, &ExamSimulationResult::examSimulationId);
    if (same == results->end())
        results->prepend(result);
    else
        *same = result;
    enqueueDelayedChangeEvent();
}

ExamSimulationStatistic::Results ExamSimulationStatistic::resultList() const
{
    Results all = m_examResults.value_or(Results()) + m_mockExamResults.value_or(Results()) +
                  m_forcedExamResults.value_or(Results());
    std::ranges::stable_sort(all, std::greater(), &ExamSimulationResult::timestamp);
    return all;
}

bool ExamSimulationStatistic::hasLast10ExamsPassed(int additional) const
{
    const qsizetype count = std::max(0, 10 - additional);
    const Results newest = resultList().first(std::min(count, resultList().size()));
    return newest.size() == count && std::ranges::none_of(newest, [](const ExamSimulationResult &exam) {
               return exam.result() == Enum::EXAMRESULT_NotPassed;
           });
}

double ExamSimulationStatistic::calculateStatus(int additional) const
{
    const double maximum = SessionData::settings().studentExamSimulationMaxWeight;
    double weight = maximum;
    double sum = 0;
    for (int i = 0; i < additional && weight > 0; ++i)
        sum += 100 * weight--;
    for (const ExamSimulationResult &exam : m_examResults.value_or(Results())) {
        if (weight <= 0)
            break;
        const double total = exam.totalWrongValueSum();
        if (!exam.inactiveSince.isNull())
            --weight;
        else if (total != 0)
            sum += (total - exam.wrongValueSum()) * 100 / total * weight--;
    }
    return sum / (maximum * (maximum + 1) / 2);
}

int ExamSimulationStatistic::countExam() const
{
    return m_examResults ? int(m_examResults->size()) : 0;
}

int ExamSimulationStatistic::countPassedExam() const
{
    return m_examResults ? int(std::ranges::count(*m_examResults, int(Enum::EXAMRESULT_Passed),
                                                  &ExamSimulationResult::result))
                         : 0;
}

double ExamSimulationStatistic::countRemainingExam() const
{
    return remaining(SessionData::settings().generalExamSimulationCount, countExam());
}

int ExamSimulationStatistic::countMockExam() const
{
    return m_mockExamResults ? int(m_mockExamResults->size()) : 0;
}

double ExamSimulationStatistic::countRemainingMockExam() const
{
    return remaining(SessionData::settings().generalMockExamCount, countMockExam());
}

int ExamSimulationStatistic::countForcedExam() const
{
    return m_forcedExamResults ? int(m_forcedExamResults->size()) : 0;
}

int ExamSimulationStatistic::countRemainingForcedExam() const
{
    if (StatusData::instance().offlineMode())
        return 0;
    const SettingContainer &settings = SessionData::settings();
    if (settings.studentForcedExamCount > 0)
        return int(remaining(settings.studentForcedExamCount, countForcedExam()));
    return settings.studentForceExam ? 1 : 0;
}

std::optional<ExamSimulationResult> ExamSimulationStatistic::lastForcedExam() const
{
    if (countForcedExam() == 0)
        return std::nullopt;
    return *std::ranges::max_element(*m_forcedExamResults, {}, &ExamSimulationResult::timestamp);
}

bool ExamSimulationStatistic::lastForcedExamPassed() const
{
    const auto exam = lastForcedExam();
    return exam && exam->result() == Enum::EXAMRESULT_Passed;
}

#include "moc_ExamSimulationStatistic.cpp"
