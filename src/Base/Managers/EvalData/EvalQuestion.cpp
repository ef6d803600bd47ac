#include "EvalQuestion.h"

#include "Enum.h"
#include "StringUtil.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

EvalQuestion::EvalQuestion(const pugi::xml_node &question)
    : m_questionId(Xml::number(question, "questionId", 0)),
      m_type(Xml::number(question, "type", 0)),
      m_minAnswers(Xml::number(question, "minAnswers")),
      m_maxAnswers(Xml::number(question, "maxAnswers")),
      m_text(question)
{
    for (const pugi::xml_node &element : question.children()) {
        if (Xml::localName(element) != "Answer"_L1)
            continue;
        const auto answer = std::make_shared<EvalAnswer>(element);
        if (answer->isComment())
            m_comment = answer;
        else
            m_answers.append(answer);
    }
}

bool EvalQuestion::isSingleChoice() const
{
    return m_type == Enum::EVAL_QUESTION_TYPE_MultipleChoice && m_maxAnswers == 1;
}

QString EvalQuestion::text() const
{
    const QString text = m_text.text();
    return text.isNull() ? u"[Question: "_s + StringUtil::fromNumber(m_questionId) + u']' : text;
}
