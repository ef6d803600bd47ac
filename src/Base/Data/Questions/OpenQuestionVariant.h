#pragma once

#include "QuestionVariantBase.h"

/// A variant answered in the student's own words. Nobody but the student and the instructor judges it.
class OpenQuestionVariant : public QuestionVariantBase
{
    Q_OBJECT

public:
    OpenQuestionVariant(QuestionBase *question, const pugi::xml_node &element, int variantId);

    void preparePractice(IQuestionContainer *container) override;
    void applyPracticeDataVariant(const IPracticeDataVariant &data) override;
    bool isCorrect(const IPracticeDataVariant &) const override { return false; }
    bool answered() const override { return !m_givenAnswer.isEmpty(); }
    bool correct() const override { return false; }
    void answerCorrect() override;
    void answerWrong() override;

    /// The model answer.
    QString solution() const;
    QString givenAnswer() const { return m_givenAnswer; }
    void saveAnswer(const QString &answer);

    bool hasStudentRating() const override;
    double studentRating() override;
    void saveStudentRating(double points);
    bool hasInstructorRating() const;
    double instructorRating() const { return m_instructorRating; }

private:
    void resetRatings();

    QString m_givenAnswer;
    double m_studentRating;
    double m_instructorRating;
};
