#include "EvalAnswer.h"

#include "Xml.h"

using namespace Qt::StringLiterals;

EvalAnswer::EvalAnswer(const pugi::xml_node &answer)
    : m_answerId(Xml::number(answer, "answerId", 0)),
      m_isComment(Xml::text(answer, "isComment").compare("true"_L1, Qt::CaseInsensitive) == 0),
      m_text(answer)
{
}
