#pragma once

#include <QHash>
#include <QString>

#include "QuestionStatus.h"

class PracticeData;

/// The student's answers to the questions of one field of knowledge: the basic one, or a licence class.
class KnowledgeStatusData
{
public:
    explicit KnowledgeStatusData(const pugi::xml_node &element);

    /// The licence classes as the service writes them, which is the id of a practice of this field.
    double id() const { return m_id; }
    QString key() const { return m_key; }
    const QList<QuestionStatus> &questionList() const { return m_questionList; }
    /// Null when the field does not hold the question.
    const QuestionStatus *getQuestion(int questionId) const;

    int total() const { return int(m_questionList.size()); }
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
    QList<QuestionStatus> m_questionList;
    QHash<int, qsizetype> m_questionMap;
    mutable bool m_counted = false;
    mutable Counts m_counts;
};
