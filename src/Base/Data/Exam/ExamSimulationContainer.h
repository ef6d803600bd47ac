#pragma once

#include "PracticeQuestionContainer.h"

class ExamClass;

/// The running exam: a practice with classes, parts and a time limit, whose record leads to a result.
class ExamSimulationContainer : public PracticeQuestionContainer
{
    Q_OBJECT

public:
    using Record = PracticeDataContainer::Record;
    using PracticeQuestionContainer::PracticeQuestionContainer;

    void cleanup() override;

    /// Starts, resumes or reviews an exam. Before it come initialize() and, for a review, setReviewMode().
    void startExam(const Record &examData, bool switchTo);
    /// The same for an exam of the professional drivers.
    void startbGQExam(const Record &examData, bool switchTo);
    /// Ends the part that is being taken, or the review, and leads to the result.
    void finishExamSimulation();

    bool isExamSimulationMode() const override { return true; }
    QString examSimulationId() const override;
    Record currentExamData() const { return m_currentExamData; }
    std::shared_ptr<ExamSimulationCompilation> examCompilation() const;
    QList<ExamClass *> examClassList() const;
    ExamClass *currentExamClass() const { return m_currentExamClass; }
    void setCurrentExamClass(ExamClass *examClass);

    QList<Question> currentQuestionList() const override;
    void setCurrentQuestion(const Question &question) override;
    void prepareQuestion(IQuestion *question) override;
    double sumErrorPoints() const override;

    /// Seconds; 0 where no limit runs.
    int timeLimit() const;
    /// Seconds. The first reading after the end finishes the exam.
    int remainingTime();

private:
    double m_timeLimitMinutes = std::numeric_limits<double>::quiet_NaN();
    bool m_timeLimitReached = false;
    Record m_currentExamData;
    ExamClass *m_currentExamClass = nullptr;
};
