/*
 * Keeps the last answer to one question, read from XML and later overwritten by practice runs. It
 * holds no question type or solution of its own: both judging and overwriting first look the
 * question up in the catalogue of its product. Without that entry the answer counts as not correct
 * and a run changes nothing.
 */
#include "QuestionStatus.h"

#include "Enum.h"
#include "Log4Flex.h"
#include "QuestionCacheContainer.h"
#include "SessionData.h"
#include "StringUtil.h"

using namespace Qt::StringLiterals;

QuestionStatus::QuestionStatus(int productId, const pugi::xml_node &element)
    : m_productId(productId),
      m_id(Xml::id(element, "QuestionId")),
      m_variantId(Xml::integer(element, "VariantId")),
      m_isAnswered(element.attribute("IsAnswered").value() == std::string_view("True")),
      m_singleChoiceAnswer(Xml::number(element, "SingleChoiceAnswer")),
      m_singleChoiceSortArray(Xml::integers(element, "SingleChoiceSortArray")),
      m_multipleChoiceAnswer(Xml::number(element, "MultipleChoiceAnswer")),
      m_multipleChoiceSortArray(Xml::integers(element, "MultipleChoiceSortArray")),
      m_openAnswer(Xml::text(element, "OpenAnswer"))
{
    if (const pugi::xml_attribute numbers = element.attribute("NumericAnswer")) {
        // Both numbers share one attribute, with a decimal comma turned into a point before
        // parsing: "3,5;7" gives 3.5 and 7. A single number leaves the second one NaN, and split()
        // yields at least one part even for empty text.
        const QStringList parts = QString::fromUtf8(numbers.value()).replace(u',', u'.').split(u';');
        m_numericAnswer1 = StringUtil::toNumber(parts.first());
        if (parts.size() > 1)
            m_numericAnswer2 = StringUtil::toNumber(parts.at(1));
    }
}

bool QuestionStatus::isCorrect() const
{
    const auto question = SessionData::getQuestionsByProductId(m_productId).getQuestion(m_id);
    return question && question->isCorrect(*this);
}

void QuestionStatus::applyPracticeData(const IPracticeDataVariant &data)
{
    const auto question = SessionData::getQuestionsByProductId(m_productId).getQuestion(m_id);
    if (!question)
        return;
    m_variantId = data.variantId();
    m_isAnswered = true;
    // Just the fields of the question's own type are replaced; the others keep what they held.
    switch (question->type()) {
    case Enum::QUESTIONTYPE_SingleChoice:
        m_singleChoiceAnswer = data.singleChoiceAnswer();
        m_singleChoiceSortArray = data.singleChoiceSortArray();
        break;
    case Enum::QUESTIONTYPE_MultipleChoice:
        m_multipleChoiceAnswer = data.multipleChoiceAnswer();
        m_multipleChoiceSortArray = data.multipleChoiceSortArray();
        break;
    case Enum::QUESTIONTYPE_Numeric:
        m_numericAnswer1 = data.numericAnswer1();
        m_numericAnswer2 = data.numericAnswer2();
        break;
    case Enum::QUESTIONTYPE_Open:
        m_openAnswer = data.openAnswer();
        break;
    }
}
