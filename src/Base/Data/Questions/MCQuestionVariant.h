#pragma once

#include "QuestionVariantBase.h"

/// A variant answered by ticking any of its answers.
///
/// Answers are bit masks in the catalogue's order, whatever order they are shown in: answer i, counted from
/// 1, is the bit 2^(i-1). No bit means unanswered.
class MCQuestionVariant : public QuestionVariantBase
{
    Q_OBJECT

public:
    using QuestionVariantBase::QuestionVariantBase;

    void preparePractice(IQuestionContainer *container) override;
    void applyPracticeDataVariant(const IPracticeDataVariant &data) override;
    bool isCorrect(const IPracticeDataVariant &answer) const override;
    bool answered() const override { return m_givenAnswer != 0; }
    bool correct() const override { return m_givenAnswer == correctAnswer(); }
    void answerCorrect() override;
    void answerWrong() override;

    virtual int correctAnswer() const;
    int givenAnswer() const { return m_givenAnswer; }
    bool givenAnswer1() const { return m_givenAnswer & 1; }
    bool givenAnswer2() const { return m_givenAnswer & 2; }
    bool givenAnswer3() const { return m_givenAnswer & 4; }
    bool givenAnswer4() const { return m_givenAnswer & 8; }
    bool givenAnswer5() const { return m_givenAnswer & 16; }
    bool correctAnswer1() const { return correctAnswer() & 1; }
    bool correctAnswer2() const { return correctAnswer() & 2; }
    bool correctAnswer3() const { return correctAnswer() & 4; }
    bool correctAnswer4() const { return correctAnswer() & 8; }
    bool correctAnswer5() const { return correctAnswer() & 16; }
    void saveAnswer(bool answer1, bool answer2, bool answer3, bool answer4 = false, bool answer5 = false);

    /// The indices of the answers, counted from 0, in the order in which this run shows them.
    QList<int> sortArray();

    /// Answers ticked wrongly or left out wrongly.
    int wrongValue() const { return wrongValue(m_givenAnswer); }
    int wrongValue(int givenAnswer) const;
    /// Points in a professional-driver exam.
    double choicePoints() const { return choicePoints(m_givenAnswer); }
    double choicePoints(int givenAnswer) const;

protected:
    /// Takes over a stored mask and order, where there are any.
    void restore(double answer, const QList<int> &order);

private:
    QList<int> naturalOrder() const;

    int m_givenAnswer = 0;
    QList<int> m_sortArray;
};
