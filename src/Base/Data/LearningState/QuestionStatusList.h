#pragma once

#include <QHash>

#include "QuestionStatus.h"

class PracticeData;
class QuestionCacheContainer;

/// The stored answers of a topic or a field of knowledge, in the order of the service.
class QuestionStatusList
{
public:
    void append(const QuestionStatus &status);
    const QList<QuestionStatus> &list() const { return m_list; }
    /// Null when the list does not hold the question.
    const QuestionStatus *get(qint64 questionId) const;

    /// Takes over the latest answer that a run gave to each question.
    void applyPracticeData(const PracticeData &data);
    void removeMissing(const QuestionCacheContainer &catalogue);

private:
    QList<QuestionStatus> m_list;
    QHash<qint64, qsizetype> m_places;
};
