#pragma once

#include <array>
#include <limits>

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
    /// One of two numbers is no answer, but is kept for when the student comes back.
    bool answered() const override;
    bool correct() const override;
    void answerCorrect() override;
    void answerWrong() override;

    double correctAnswer1() const;
    double correctAnswer2() const;
    /// NaN while it is missing.
    double givenAnswer1() const { return m_givenAnswers[0]; }
    double givenAnswer2() const { return m_givenAnswers[1]; }
    /// NaN stands for an empty input.
    void saveAnswer(double number1, double number2);

private:
    static constexpr double None = std::numeric_limits<double>::quiet_NaN();

    std::array<double, 2> m_givenAnswers{None, None};
};
