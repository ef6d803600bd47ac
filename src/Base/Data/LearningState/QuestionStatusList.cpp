/*
 * Stores answers in their given order and keeps a hash from question id to list place beside them,
 * so lookups need no search. Both must change together, or get() would return the wrong answer.
 */
#include "QuestionStatusList.h"

#include "PracticeData.h"
#include "QuestionCacheContainer.h"

void QuestionStatusList::append(const QuestionStatus &status)
{
    // The size before appending is the new entry's place. A repeated id stays twice in the list,
    // but the hash then points to the later one.
    m_places.insert(status.id(), m_list.size());
    m_list.append(status);
}

const QuestionStatus *QuestionStatusList::get(qint64 questionId) const
{
    const auto place = m_places.constFind(questionId);
    return place == m_places.cend() ? nullptr : &m_list.at(*place);
}

void QuestionStatusList::applyPracticeData(const PracticeData &data)
{
    if (m_list.isEmpty())
        return;
    for (const PracticeDataQuestion &question : data.questionList()) {
        const auto place = m_places.constFind(question.questionId());
        if (place == m_places.cend())
            continue;
        for (const PracticeDataVariant &variant : question.variantList()) {
            if (variant.isAnswered() && variant.isLatestAnswered())
                m_list[*place].applyPracticeData(variant);
        }
    }
}

void QuestionStatusList::removeMissing(const QuestionCacheContainer &catalogue)
{
    const auto isMissing = [&](const QuestionStatus &status) { return !catalogue.hasQuestion(status.id()); };
    if (m_list.removeIf(isMissing) == 0)
        return;
    // Removing an entry shifts all behind it: without place 1, the entry at place 2 moves to 1, so
    // every place is set anew.
    m_places.clear();
    for (qsizetype place = 0; place < m_list.size(); ++place)
        m_places.insert(m_list.at(place).id(), place);
}
