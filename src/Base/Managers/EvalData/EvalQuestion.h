#pragma once

#include "EvalAnswer.h"

#include <QList>

#include <memory>

/// One question of a questionnaire.
class EvalQuestion
{
public:
    explicit EvalQuestion(const pugi::xml_node &question);

    double questionId() const { return m_questionId; }
    /// One of the EVAL_QUESTION_TYPE_ values.
    double type() const { return m_type; }
    /// NaN when the questionnaire names none, as with the next.
    double minAnswers() const { return m_minAnswers; }
    /// So many choices are possible at the same time.
    double maxAnswers() const { return m_maxAnswers; }
    bool isSingleChoice() const;

    /// Without the comment.
    const QList<std::shared_ptr<EvalAnswer>> &answers() const { return m_answers; }
    /// Null when the question takes none.
    const std::shared_ptr<EvalAnswer> &comment() const { return m_comment; }
    QString text() const;

private:
    double m_questionId;
    double m_type;
    double m_minAnswers;
    double m_maxAnswers;
    QList<std::shared_ptr<EvalAnswer>> m_answers;
    std::shared_ptr<EvalAnswer> m_comment;
    EvalText m_text;
};
