#include "PerceptionQuestion.h"

#include "Enum.h"
#include "PerceptionQuestionContainer.h"
#include "SessionData.h"
#include "StatusData.h"
#include "StringUtil.h"
#include "Xml.h"

void PerceptionQuestion::load(const pugi::xml_node &element)
{
    m_questionId = Xml::id(element, "PerceptionQuestionId");
    m_type = Xml::integer(element, "QuestionType");
    m_subQuestionId.reset();
    if (element.attribute("SubQuestionId"))
        m_subQuestionId = Xml::id(element, "SubQuestionId");
    m_correctAnswer = Xml::integer(element, "MultipleChoiceAnswers");
    m_pictureId = StringUtil::parseIdFromName(Xml::text(element, "MediaItemFileName"));
    m_givenAnswer.reset();
}

std::shared_ptr<PerceptionQuestion> PerceptionQuestion::subQuestion() const
{
    return m_subQuestionId ? SessionData::perceptionQuestions().getQuestionById(*m_subQuestionId) : nullptr;
}

void PerceptionQuestion::saveAnswer(bool answer1, bool answer2)
{
    m_givenAnswer = answer1 * 1 + answer2 * 2;
    m_isAnsweredInVisit = true;
    m_isSaved = false;
    SessionData::perceptionQuestions().keepAnswer(*this);
    emit answerSaved();
}

bool PerceptionQuestion::answered() const
{
    return StatusData::instance().currentState() == Enum::STATE_PerceptionQuestion
               ? m_isAnsweredInVisit
               : m_givenAnswer.has_value();
}

int PerceptionQuestion::productId() const
{
    return Enum::PRODUCT_TARNWICK;
}

#include "moc_PerceptionQuestion.cpp"
