#pragma once

#include <optional>

#include "QuestionStatusList.h"

/// The student's answers to the questions of one field of knowledge: the basic one, or a licence class.
class KnowledgeStatusData
{
public:
    explicit KnowledgeStatusData(const pugi::xml_node &element);

    /// The licence classes as the service writes them, which is the id of a practice of this field.
    double id() const { return m_id; }
    QString key() const { return m_key; }
    const QList<QuestionStatus> &questionList() const { return m_questions.list(); }
    /// Null when the field does not hold the question.
    const QuestionStatus *getQuestion(qint64 questionId) const { return m_questions.get(questionId); }

    int total() const { return int(questionList().size()); }
    int correct() const { return counts().correct; }
    int wrong() const { return counts().wrong; }
    int notAnswered() const { return total() - correct() - wrong(); }

    void applyPracticeData(const PracticeData &data);

private:
    struct Counts
    {
        int correct = 0;
        int wrong = 0;
    };
    const Counts &counts() const;

    double m_id;
    QString m_key;
    QuestionStatusList m_questions;
    /// None while they have to be counted.
    mutable std::optional<Counts> m_counts;
};
