#pragma once

#include <optional>

#include "BGQExamSimulationResult.h"
#include "DelayedActionCollector.h"

/// The student's exams of the professional drivers' initial qualification.
class BGQExamSimulationStatistic : public DelayedActionCollector
{
    Q_OBJECT

public:
    using DelayedActionCollector::DelayedActionCollector;
    using Results = QList<BGQExamSimulationResult>;

    void loadFromXML(const pugi::xml_node &element);
    void cleanup() { m_results.reset(); }
    bool isLoaded() const;

    /// Adds the result of an exam taken on the device, or brings it up to date.
    void applyPracticeData(const PracticeData &run);

    /// The newest first.
    Results resultList() const;
    // An exam that was cut off is listed, but counts neither for the verdicts nor for the quota.
    int countExam() const { return count({}); }
    int countPassedExam() const;
    int countNotRatedExam() const;
    /// Infinity stands for no limit.
    double countRemainingExam() const;

signals:
    /// New data replaced all results, those added on the device included.
    void loaded();

private:
    /// Finished exams with one of these outcomes, or with any.
    int count(std::initializer_list<int> outcomes) const;

    std::optional<Results> m_results;
};
