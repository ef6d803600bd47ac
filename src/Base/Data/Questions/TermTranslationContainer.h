#pragma once

#include <QHash>

#include <memory>

#include "TermTranslation.h"

class QuestionBase;

/// The technical terms of the professional-driver questions, and where a question uses them.
class TermTranslationContainer
{
public:
    using Term = std::shared_ptr<const TermTranslation>;

    void loadFromXML(const pugi::xml_node &element);
    void cleanup();
    bool isLoaded() const;

    // Nothing loaded and no term both read as an empty list or null.
    const QList<Term> &termTranslations() const { return m_terms; }
    Term getTermTranslation(qint64 termTranslationId) const { return m_termMap.value(termTranslationId); }
    QList<Term> getTermTranslationsByQuestionId(qint64 questionId) const
    {
        return m_questionMap.value(questionId);
    }
    /// The terms in the order in which they first occur in the shown question and answers.
    QList<Term> getSortedTermTranslationsByQuestion(const QuestionBase &question) const;
    /// The text as markup, with the question's terms underlined.
    QString highlightTermTranslation(qint64 questionId, const QString &text) const;

private:
    bool m_loaded = false;
    QList<Term> m_terms;
    QHash<qint64, Term> m_termMap;
    QHash<qint64, QList<Term>> m_questionMap;
};
