#include "OpenQuestionVariant.h"

#include <cmath>

#include "IPracticeDataVariant.h"

using namespace Qt::StringLiterals;

OpenQuestionVariant::OpenQuestionVariant(QuestionBase *question, const pugi::xml_node &element, int variantId)
    : QuestionVariantBase(question, element, variantId), m_givenAnswer(Xml::text(element, "GivenAnswer"))
{
    resetRatings();
}

void OpenQuestionVariant::resetRatings()
{
    m_studentRating = Xml::number(element(), "StudentRating");
    m_instructorRating = Xml::number(element(), "InstructorRating");
}

void OpenQuestionVariant::preparePractice(IQuestionContainer *container)
{
    QuestionVariantBase::preparePractice(container);
    m_givenAnswer = QString();
    // The rating of an earlier answer must not score the next one.
    resetRatings();
}

void OpenQuestionVariant::applyPracticeDataVariant(const IPracticeDataVariant &data)
{
    QuestionVariantBase::applyPracticeDataVariant(data);
    if (!data.isAnswered())
        return;
    m_givenAnswer = data.openAnswer();
    m_studentRating = data.studentRating();
}

QString OpenQuestionVariant::solution() const
{
    return text("Answer1");
}

void OpenQuestionVariant::saveAnswer(const QString &answer)
{
    m_givenAnswer = answer;
    announceAnswer();
}

void OpenQuestionVariant::answerCorrect()
{
    if (!answered())
        saveAnswer(solution());
}

void OpenQuestionVariant::answerWrong()
{
    if (!answered())
        saveAnswer(u"Keine Ahnung!"_s);
}

bool OpenQuestionVariant::hasStudentRating() const
{
    return !std::isnan(m_studentRating);
}

double OpenQuestionVariant::studentRating()
{
    if (!hasStudentRating())
        saveStudentRating(0);
    return m_studentRating;
}

void OpenQuestionVariant::saveStudentRating(double points)
{
    m_studentRating = points;
    emit ratingSaved();
}

bool OpenQuestionVariant::hasInstructorRating() const
{
    return !std::isnan(m_instructorRating);
}

#include "moc_OpenQuestionVariant.cpp"
