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
    int countExam() const { return m_results ? int(m_results->size()) : 0; }
    int countPassedExam() const;
    int countNotRatedExam() const;
    /// Infinity stands for no limit.
    double countRemainingExam() const;

signals:
    /// New data replaced all results, those added on the device included.
    void loaded();

private:
    std::optional<Results> m_results;
};
