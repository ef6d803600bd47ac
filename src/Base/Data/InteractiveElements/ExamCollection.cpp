#include "ExamCollection.h"

#include "Enum.h"
#include "SessionData.h"
#include "Share.h"
#include "StringTableContainer.h"
#include "Xml.h"

#include <algorithm>
#include <cmath>

using namespace Qt::StringLiterals;

ExamTaken ExamTaken::fromXml(const pugi::xml_node &element)
{
    return {Xml::text(element, "passed") == "true"_L1, Xml::integer(element, "errors"),
            Xml::text(element, "timestamp"), Xml::text(element, "platform")};
}

Exam Exam::fromXml(const pugi::xml_node &element)
{
    Exam exam{Xml::text(element, "name"), {}};
    for (const pugi::xml_node attempt : element.children("examTaken"))
        exam.examsTaken += ExamTaken::fromXml(attempt);
    return exam;
}

int Exam::passed() const
{
    return int(std::ranges::count_if(examsTaken, &ExamTaken::passed));
}

QString Exam::status() const
{
    return passed() == 0   ? Enum::STATUS_NeverPassed
           : passed() == 1 ? Enum::STATUS_PassedOnce
                           : Enum::STATUS_PassedTwice;
}

ExamCollection ExamCollection::fromXml(const pugi::xml_node &student)
{
    ExamCollection collection;
    for (const pugi::xml_node exam : student.child("exams").children("exam"))
        collection.m_exams += Exam::fromXml(exam);
    return collection;
}

int ExamCollection::takenCount() const
{
    int count = 0;
    for (const Exam &exam : m_exams)
        count += exam.taken();
    return count;
}

int ExamCollection::withStatus(const QString &status) const
{
    return int(std::ranges::count_if(
        m_exams, [&](const Exam &exam) { return exam.taken() > 0 && exam.status() == status; }));
}

int ExamCollection::neverPassed() const
{
    return withStatus(Enum::STATUS_NeverPassed);
}

int ExamCollection::passedOnce() const
{
    return withStatus(Enum::STATUS_PassedOnce);
}

int ExamCollection::passedTwice() const
{
    return withStatus(Enum::STATUS_PassedTwice);
}

int ExamCollection::percentage(int exams) const
{
    return count() == 0 ? 0 : exams * 100 / count();
}

int ExamCollection::remainingPercentage() const
{
    return percentage(int(std::ranges::count(m_exams, 0, &Exam::taken)));
}

int ExamCollection::neverPassedPercentage() const
{
    return count() == 0 ? 0 : 100 - remainingPercentage() - passedOncePercentage() - passedTwicePercentage();
}

int ExamCollection::passedOncePercentage() const
{
    return percentage(passedOnce());
}

int ExamCollection::passedTwicePercentage() const
{
    return percentage(passedTwice());
}

int ExamCollection::progressPercentage() const
{
    return count() == 0 ? 0 : int(percentOf(2 * passedTwice() + passedOnce(), 2 * count()));
}

QString ExamCollection::progressPercentageText() const
{
    return SessionData::stringTable().getShareString(progressPercentage());
}
