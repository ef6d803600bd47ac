#include "PracticeDataVariant.h"

#include "Enum.h"
#include "Log4Flex.h"
#include "MCQuestionVariant.h"
#include "NumericQuestionVariant.h"
#include "OpenQuestionVariant.h"
#include "PracticeDataQuestion.h"
#include "StringUtil.h"

using namespace Qt::StringLiterals;

namespace {

void writeIndices(pugi::xml_node element, const char *attribute, const QList<int> &indices)
{
    QStringList texts;
    for (const int index : indices)
        texts.append(QString::number(index));
    if (!texts.isEmpty())
        Xml::setAttribute(element, attribute, texts.join(u';'));
}

void reportQuestionType(int type)
{
    Log4Flex::error(u"Question type %1 not implemented!"_s.arg(type));
}

/// Numbers that the variant asks for; 0 when the app cannot ask for that many.
int numberCount(const IQuestionVariant &variant)
{
    const int count = variant.answerCount();
    if (count == 1 || count == 2)
        return count;
    Log4Flex::error(u"Answer count %1 not implemented!"_s.arg(count));
    return 0;
}

} // namespace

PracticeDataVariant::PracticeDataVariant(PracticeDataQuestion &question, int variantId)
    : m_question(question), m_variantId(variantId)
{
}

template <typename T>
bool PracticeDataVariant::assign(T &field, const T &value)
{
    // NaN, which stands for none, equals nothing.
    if (field == value || (field != field && value != value))
        return false;
    field = value;
    m_question.setChanged(true);
    return true;
}

void PracticeDataVariant::readXML(const pugi::xml_node &element)
{
    const QString difficult = Xml::text(element, "IsDifficult");
    m_isMarked = difficult == "1"_L1;
    m_isUnmarked = !difficult.isNull() && !m_isMarked;
    m_isLearnTextShown = !element.attribute("IsLearnTextShown").empty();
    m_singleChoiceAnswer = Xml::number(element, "SingleChoiceAnswer");
    m_singleChoiceSortArray = Xml::integers(element, "SingleChoiceSortArray");
    m_multipleChoiceAnswer = Xml::number(element, "MultipleChoiceAnswer");
    m_multipleChoiceSortArray = Xml::integers(element, "MultipleChoiceSortArray");
    m_numericAnswer1 = Xml::number(element, "NumericAnswer1");
    m_numericAnswer2 = Xml::number(element, "NumericAnswer2");
    m_openAnswer = Xml::text(element, "OpenAnswer");
    m_studentRating = Xml::number(element, "StudentRating");
}

pugi::xml_node PracticeDataVariant::toXML(pugi::xml_node parent) const
{
    pugi::xml_node element = parent.append_child("Variant");
    Xml::setNumber(element, "VariantId", m_variantId);
    if (m_isMarked || m_isUnmarked)
        Xml::setNumber(element, "IsDifficult", m_isMarked);
    if (isLatestAnswered())
        Xml::setNumber(element, "IsLatestAnswered", 1);
    if (m_isLearnTextShown)
        Xml::setNumber(element, "IsLearnTextShown", 1);
    Xml::setNumber(element, "SingleChoiceAnswer", m_singleChoiceAnswer);
    writeIndices(element, "SingleChoiceSortArray", m_singleChoiceSortArray);
    Xml::setNumber(element, "MultipleChoiceAnswer", m_multipleChoiceAnswer);
    writeIndices(element, "MultipleChoiceSortArray", m_multipleChoiceSortArray);
    Xml::setNumber(element, "NumericAnswer1", m_numericAnswer1);
    Xml::setNumber(element, "NumericAnswer2", m_numericAnswer2);
    if (!m_openAnswer.isEmpty())
        Xml::setAttribute(element, "OpenAnswer", m_openAnswer);
    Xml::setNumber(element, "StudentRating", m_studentRating);
    return element;
}

void PracticeDataVariant::applyPracticeData(const PracticeDataVariant &later)
{
    m_isLearnTextShown = m_isLearnTextShown || later.m_isLearnTextShown;
    m_singleChoiceAnswer = later.m_singleChoiceAnswer;
    m_singleChoiceSortArray = later.m_singleChoiceSortArray;
    m_multipleChoiceAnswer = later.m_multipleChoiceAnswer;
    m_multipleChoiceSortArray = later.m_multipleChoiceSortArray;
    m_numericAnswer1 = later.m_numericAnswer1;
    m_numericAnswer2 = later.m_numericAnswer2;
}

bool PracticeDataVariant::setAnswer(IQuestionVariant &variant)
{
    const int type = variant.question()->type();
    switch (type) {
    case Enum::QUESTIONTYPE_SingleChoice: {
        auto &choice = static_cast<MCQuestionVariant &>(variant);
        assign(m_singleChoiceSortArray, choice.sortArray());
        return assign(m_singleChoiceAnswer, choice.answered() ? choice.givenAnswer() : None);
    }
    case Enum::QUESTIONTYPE_MultipleChoice: {
        auto &choice = static_cast<MCQuestionVariant &>(variant);
        assign(m_multipleChoiceSortArray, choice.sortArray());
        return assign(m_multipleChoiceAnswer, choice.answered() ? choice.givenAnswer() : None);
    }
    case Enum::QUESTIONTYPE_Numeric: {
        const auto &numeric = static_cast<const NumericQuestionVariant &>(variant);
        // The service knows no answer that lacks a number.
        const bool isChanged = assign(m_numericAnswer1, numeric.answered() ? numeric.givenAnswer1() : None);
        return assign(m_numericAnswer2, numeric.answered() ? numeric.givenAnswer2() : None) || isChanged;
    }
    case Enum::QUESTIONTYPE_Open:
        return assign(m_openAnswer, static_cast<const OpenQuestionVariant &>(variant).givenAnswer());
    default:
        reportQuestionType(type);
        return false;
    }
}

void PracticeDataVariant::setMark(std::optional<bool> marked)
{
    assign(m_isMarked, marked == true);
    assign(m_isUnmarked, marked == false);
}

void PracticeDataVariant::setLearnTextShown(bool shown)
{
    assign(m_isLearnTextShown, shown);
}

void PracticeDataVariant::setStudentRating(double points)
{
    assign(m_studentRating, points);
}

bool PracticeDataVariant::isLatestAnswered() const
{
    return m_question.latestVariantId() == m_variantId;
}

bool PracticeDataVariant::isAnswered() const
{
    const auto question = m_question.question();
    if (!question)
        return false;
    switch (question->type()) {
    case Enum::QUESTIONTYPE_SingleChoice:
        return !qIsNaN(m_singleChoiceAnswer);
    case Enum::QUESTIONTYPE_MultipleChoice:
        return !qIsNaN(m_multipleChoiceAnswer);
    case Enum::QUESTIONTYPE_Numeric: {
        const IQuestionVariant *variant = question->variantList().value(m_variantId);
        const int count = variant ? numberCount(*variant) : 0;
        return count > 0 && !qIsNaN(m_numericAnswer1) && (count == 1 || !qIsNaN(m_numericAnswer2));
    }
    case Enum::QUESTIONTYPE_Open:
        return !m_openAnswer.isEmpty();
    default:
        reportQuestionType(question->type());
        return false;
    }
}

bool PracticeDataVariant::isCorrect() const
{
    const auto question = m_question.question();
    return question && question->isCorrect(*this);
}
