#include "FlashCardQuestion.h"

#include "Xml.h"

FlashCardQuestion::FlashCardQuestion(const pugi::xml_node &element)
    : m_questionId(Xml::id(element, "QuestionId")),
      m_box(Xml::number(element, "Box", 0)),
      m_flags(quint32(Xml::integer(element, "Flags"))),
      m_usage(quint32(Xml::integer(element, "Usage"))),
      m_correct(quint32(Xml::count(element, "Correct"))),
      m_wrong(quint32(Xml::count(element, "Wrong"))),
      m_continuousCorrect(quint32(Xml::count(element, "ContinuousCorrect")))
{
}
