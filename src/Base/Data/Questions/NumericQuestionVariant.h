#pragma once

#include "QuestionVariantBase.h"

/// A variant answered with one or two numbers.
class NumericQuestionVariant : public QuestionVariantBase
{
    Q_OBJECT

public:
    NumericQuestionVariant(QuestionBase *question, const pugi::xml_node &element, int variantId);

    void preparePractice(IQuestionContainer *container) override;
    void applyPracticeDataVariant(const IPracticeDataVariant &data) override;
    bool isCorrect(const IPracticeDataVariant &answer) const override;
    bool answered() const override { return !m_givenAnswers.isEmpty(); }
    bool correct() const override;
    void answerCorrect() override;
    void answerWrong() override;

    double correctAnswer1() const;
    double correctAnswer2() const;
    /// NaN while it is missing.
    double givenAnswer1() const;
    double givenAnswer2() const;
    /// NaN stands for an empty input. An answer that lacks a number is none.
    void saveAnswer(double number1, double number2);

private:
    QList<double> m_givenAnswers;
};
