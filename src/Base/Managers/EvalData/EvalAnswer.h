#pragma once

#include "EvalText.h"

/// One answer of a questionnaire: a choice, a row of a table, or a comment.
class EvalAnswer
{
public:
    explicit EvalAnswer(const pugi::xml_node &answer);

    double answerId() const { return m_answerId; }
    bool isComment() const { return m_isComment; }
    /// Empty when there is none in a language that the student reads.
    QString text() const { return m_text.text(); }

private:
    double m_answerId;
    bool m_isComment;
    EvalText m_text;
};
