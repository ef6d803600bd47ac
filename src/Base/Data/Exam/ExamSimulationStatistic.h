#pragma once

#include <optional>

#include "DelayedActionCollector.h"
#include "ExamSimulationResult.h"

/// The student's exams of the main product, and what they say about the student's readiness.
class ExamSimulationStatistic : public DelayedActionCollector
{
    Q_OBJECT

public:
    using DelayedActionCollector::DelayedActionCollector;
    using Results = QList<ExamSimulationResult>;

    /// Exams and mock exams.
    void loadFromXML(const pugi::xml_node &element);
    void loadForcedExamFromXML(const pugi::xml_node &element);
    void cleanup();
    bool isLoaded() const;

    /// Adds the result of an exam taken on the device, or brings it up to date.
    void applyPracticeData(const PracticeData &record);

    /// All exams, the newest first.
    Results resultList() const;
    /// Of the 10 newest exams none was failed altogether. So many that are still to come are taken for
    /// passed.
    bool hasLast10ExamsPassed(int additional = 0) const;
    /// Percent: the newest exams weigh most, missing ones count as failed.
    double status() const { return calculateStatus(0); }
    /// The status after so many further exams without an error.
    double calculateStatus(int additional) const;

    int countExam() const;
    int countPassedExam() const;
    /// Infinity stands for no limit.
    double countRemainingExam() const;
    int countMockExam() const;
    double countRemainingMockExam() const;
    int countForcedExam() const;
    int countRemainingForcedExam() const;
    std::optional<ExamSimulationResult> lastForcedExam() const;
    bool lastForcedExamPassed() const;

signals:
    /// New data replaced exams or mock exams, results added on the device included.
    void loaded();

private:
    std::optional<Results> m_examResults;
    std::optional<Results> m_mockExamResults;
    std::optional<Results> m_forcedExamResults;
};
