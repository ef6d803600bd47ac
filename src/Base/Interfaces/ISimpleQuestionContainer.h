#pragma once

#include <memory>

#include "DelayedActionCollector.h"

class IQuestion;

/// Whatever holds questions and shows one of them: practices, exams, perception questions, practical
/// packages.
class ISimpleQuestionContainer : public DelayedActionCollector
{
    Q_OBJECT

public:
    using DelayedActionCollector::DelayedActionCollector;

    virtual std::shared_ptr<IQuestion> currentQuestion() const = 0;
    virtual void setCurrentQuestion(const std::shared_ptr<IQuestion> &question) = 0;

    /// One of the PRACTICE_ values; NaN before the first run.
    virtual double practiceType() const = 0;
    /// One of the REVIEW_ values; NaN while the student answers.
    virtual double reviewMode() const = 0;

    /// Counts from 0; -1 when the container does not hold the question.
    virtual int indexOf(const IQuestion *question) const = 0;

signals:
    /// Another question or variant is shown, or its video or answer has changed.
    void questionChanged();
};
