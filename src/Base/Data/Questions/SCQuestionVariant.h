#pragma once

#include "MCQuestionVariant.h"

/// A variant with exactly one right answer.
class SCQuestionVariant : public MCQuestionVariant
{
    Q_OBJECT

public:
    using MCQuestionVariant::MCQuestionVariant;

    void applyPracticeDataVariant(const IPracticeDataVariant &data) override;
    bool isCorrect(const IPracticeDataVariant &answer) const override;
    int correctAnswer() const override;
};
