#include "NumericQuestionVariant.h"

#include <cmath>

#include "IPracticeDataVariant.h"
#include "Log4Flex.h"
#include "StringUtil.h"

using namespace Qt::StringLiterals;

namespace {

/// The catalogue writes decimal numbers with a comma.
double decimal(const pugi::xml_node &element, const char *attribute)
{
    return StringUtil::toNumber(Xml::text(element, attribute).replace(u',', u'.'));
}

} // namespace

NumericQuestionVariant::NumericQuestionVariant(QuestionBase *question, const pugi::xml_node &element,
                                               int variantId)
    : QuestionVariantBase(question, element, variantId)
{
    for (const char *attribute : {"GivenNumericAnswer1", "GivenNumericAnswer2"}) {
        if (!element.attribute(attribute))
            break;
        m_givenAnswers.append(decimal(element, attribute));
    }
}

void NumericQuestionVariant::preparePractice(IQuestionContainer *container)
{
    QuestionVariantBase::preparePractice(container);
    m_givenAnswers.clear();
}

void NumericQuestionVariant::applyPracticeDataVariant(const IPracticeDataVariant &data)
{
    QuestionVariantBase::applyPracticeDataVariant(data);
    if (!data.isAnswered())
        return;
    m_givenAnswers.clear();
    for (const double number : {data.numericAnswer1(), data.numericAnswer2()}) {
        if (!std::isnan(number))
            m_givenAnswers.append(number);
    }
}

bool NumericQuestionVariant::correct() const
{
    return givenAnswer1() == correctAnswer1() && (answerCount() < 2 || givenAnswer2() == correctAnswer2());
}

bool NumericQuestionVariant::isCorrect(const IPracticeDataVariant &answer) const
{
    const int count = answerCount();
    if (count != 1 && count != 2) {
        Log4Flex::error(u"Answer count '%1' not implemented!"_s.arg(count));
        return false;
    }
    return answer.numericAnswer1() == correctAnswer1() &&
           (count == 1 || answer.numericAnswer2() == correctAnswer2());
}

double NumericQuestionVariant::correctAnswer1() const
{
    return decimal(element(), "NumericAnswer1");
}

double NumericQuestionVariant::correctAnswer2() const
{
    return decimal(element(), "NumericAnswer2");
}

double NumericQuestionVariant::givenAnswer1() const
{
    return m_givenAnswers.value(0, qQNaN());
}

double NumericQuestionVariant::givenAnswer2() const
{
    return m_givenAnswers.value(1, qQNaN());
}

void NumericQuestionVariant::saveAnswer(double number1, double number2)
{
    m_givenAnswers.clear();
    const int count = answerCount();
    if (count >= 1 && !std::isnan(number1))
        m_givenAnswers.append(number1);
    if (count >= 2 && !std::isnan(number2))
        m_givenAnswers.append(number2);
    if (m_givenAnswers.size() != count)
        m_givenAnswers.clear();
    announceAnswer();
}

void NumericQuestionVariant::answerCorrect()
{
    if (!answered())
        saveAnswer(correctAnswer1(), correctAnswer2());
}

void NumericQuestionVariant::answerWrong()
{
    if (!answered())
        saveAnswer(7.81, 7.81);
}

#include "moc_NumericQuestionVariant.cpp"
