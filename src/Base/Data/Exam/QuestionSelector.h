#pragma once

#include <QList>
#include <QSet>

#include <memory>

class FlashCardQuestion;
class QuestionBase;

/// Chooses questions for one part of an exam: first those that the student never had in an exam, then the
/// others, the more likely the worse they were answered.
class QuestionSelector
{
public:
    using Question = std::shared_ptr<QuestionBase>;

    /// The set holds the ids that the exam has already; each chosen question is added.
    QuestionSelector(const QList<Question> &candidates, QSet<qint64> &usedQuestions);

    /// Null when no question that is left offers so many answers.
    Question select(int minimumAnswerCount);

    /// 1 to 100.
    static double weight(const FlashCardQuestion &record);

private:
    struct QuestionRank
    {
        Question question;
        /// The weights of all questions up to this one.
        double rank;
    };

    bool isEligible(const QuestionBase &question, int minimumAnswerCount) const;

    QSet<qint64> &m_usedQuestions;
    QList<Question> m_notExamined;
    QList<QuestionRank> m_ranked;
};
