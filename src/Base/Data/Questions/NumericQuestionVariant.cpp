/*
 * Holds up to two numbers given by the student and compares them exactly with those in the
 * catalogue's XML. NaN marks a missing number and equals nothing, so an incomplete answer is not
 * judged correct. Given numbers start from the XML element, are cleared by preparePractice, and
 * are set again by a stored record or saveAnswer.
 */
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
    // The comma becomes a point before parsing, so 2,5 is read as 2.5.
    return StringUtil::toNumber(Xml::text(element, attribute).replace(u',', u'.'));
}

} // namespace

NumericQuestionVariant::NumericQuestionVariant(QuestionBase *question, const pugi::xml_node &element,
                                               int variantId)
    : QuestionVariantBase(question, element, variantId)
{
    constexpr std::array attributes{"GivenNumericAnswer1", "GivenNumericAnswer2"};
    // Stops at the first missing attribute, so a second number without a first is not read.
    for (size_t i = 0; i < attributes.size() && element.attribute(attributes[i]); ++i)
        m_givenAnswers[i] = decimal(element, attributes[i]);
}

void NumericQuestionVariant::preparePractice(IQuestionContainer *container)
{
    QuestionVariantBase::preparePractice(container);
    m_givenAnswers = {None, None};
}

void NumericQuestionVariant::applyPracticeDataVariant(const IPracticeDataVariant &data)
{
    QuestionVariantBase::applyPracticeDataVariant(data);
    // An unanswered record leaves the numbers as they are.
    if (data.isAnswered())
        m_givenAnswers = {data.numericAnswer1(), data.numericAnswer2()};
}

bool NumericQuestionVariant::answered() const
{
    // With one answer expected the second number may stay NaN; with two, 4 and NaN is still
    // unanswered.
    return !std::isnan(givenAnswer1()) && (!std::isnan(givenAnswer2()) || answerCount() < 2);
}

bool NumericQuestionVariant::correct() const
{
    return givenAnswer1() == correctAnswer1() && (answerCount() < 2 || givenAnswer2() == correctAnswer2());
}

bool NumericQuestionVariant::isCorrect(const IPracticeDataVariant &answer) const
{
    const int count = answerCount();
    // Other counts are logged and judged wrong, whatever the record holds.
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

void NumericQuestionVariant::saveAnswer(double number1, double number2)
{
    // Where one number is asked for, the second is discarded, so answerCorrect can pass both.
    m_givenAnswers = {number1, answerCount() > 1 ? number2 : None};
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
