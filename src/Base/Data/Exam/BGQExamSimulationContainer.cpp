/*
 * Keeps the rules for composing exams and turns one of them into a finished exam. Loading replaces
 * the whole list of rules, and the valid ones are picked from it by the classes of the current
 * student. To create an exam, a template draws questions from the session's catalogue, and the
 * outcome is written as an XML element from which the exam object is built. Student and questions
 * are looked up in the session at each call, so the container counts as loaded only together with
 * the session.
 */
#include "BGQExamSimulationContainer.h"

#include "Enum.h"
#include "ExamSimulationCompilation.h"
#include "ExamTemplate.h"
#include "QuestionCacheContainer.h"
#include "SessionData.h"
#include "Student.h"
#include "Xml.h"

#include <QUuid>

#include <algorithm>

using namespace Qt::StringLiterals;

ExamCreationConstraint::ExamCreationConstraint(const pugi::xml_node &element)
    : licenseClassId(Xml::integer(element, "LicenseClassId")),
      licenseClasses(Xml::integer(element, "LicenseClasses")),
      description(Xml::text(element, "Description")),
      timeLimit(Xml::number(element, "TimeLimit", 0)),
      maxPoints(Xml::count(element, "MaxPoints"))
{
    for (const pugi::xml_node list : element.children("TopicConstraints")) {
        for (const pugi::xml_node child : list.children("TopicConstraint"))
            topicConstraints.append({Xml::id(child, "TopicId"), Xml::count(child, "SumPoints"),
                                     Xml::text(child, "RestrictedByPointsOnly") == "True"_L1});
    }
}

int ExamCreationConstraint::licenseClassBit() const
{
    // Id 1 gives bit 1, id 3 gives 4. An id outside 1 to 32 gives 0, which matches no class, and
    // keeps the shift within the width of the type.
    return licenseClassId >= 1 && licenseClassId <= 32 ? int(1u << (licenseClassId - 1)) : 0;
}

void BGQExamSimulationContainer::loadFromXML(const pugi::xml_node &element)
{
    m_constraints.clear();
    for (const pugi::xml_node child : Xml::Elements(element)) {
        // Without a licence class there is nobody to examine.
        if (const ExamCreationConstraint rule(child); rule.licenseClasses != 0)
            m_constraints.append(rule);
    }
    m_loaded = true;
}

void BGQExamSimulationContainer::cleanup()
{
    m_constraints.clear();
    m_loaded = false;
}

bool BGQExamSimulationContainer::isLoaded() const
{
    return m_loaded && SessionData::isLoaded();
}

QList<ExamCreationConstraint> BGQExamSimulationContainer::getValidExamCreationConstraints() const
{
    QList<ExamCreationConstraint> valid = m_constraints;
    // Works on a copy, so the full list stays available when the student's classes change.
    valid.removeIf([classes = SessionData::student().nvLicenseClasses()](const ExamCreationConstraint &rule) {
        return !(rule.licenseClassBit() & classes);
    });
    return valid;
}

std::shared_ptr<ExamSimulationCompilation> BGQExamSimulationContainer::createExam(int licenseClassId) const
{
    const auto rule =
        std::ranges::find(m_constraints, licenseClassId, &ExamCreationConstraint::licenseClassId);
    // The end check comes first because the iterator must not be read without a match. The three
    // masks leave either the single bit of this class or 0: for id 3, a student with classes 5 and
    // a rule with classes 4 give 4.
    const int licenseClasses =
        rule == m_constraints.end()
            ? 0
            : SessionData::student().nvLicenseClasses() & rule->licenseClasses & rule->licenseClassBit();
    if (licenseClasses == 0)
        throw std::runtime_error("No license class for exam!");

    ExamTemplate draw(*rule, licenseClasses,
                      SessionData::getQuestionsByProductId(Enum::PRODUCT_BGQ).questionList());
    draw.complete();

    pugi::xml_document document;
    pugi::xml_node exam = document.append_child("ExamSimulation");
    Xml::setAttribute(exam, "ExamSimulationId", QUuid::createUuid().toString(QUuid::WithoutBraces));
    // Id 32 sets the sign bit of an int; the cast writes that class as 2147483648 instead of a
    // negative number.
    Xml::setNumber(exam, "LicenseClasses", quint32(licenseClasses));
    Xml::setNumber(exam, "CurrentPartIndex", 0);
    Xml::setNumber(exam, "TimeLimit", rule->timeLimit);
    // Half of the points must be reached to pass. The division is done in floating point, so 75
    // points give a limit of 37.5.
    Xml::setNumber(exam, "PointLimit", rule->maxPoints / 2);
    Xml::setAttribute(exam, "Label", rule->description);
    pugi::xml_node examClass = exam.append_child("ExamClass");
    Xml::setNumber(examClass, "LicenseClass", quint32(licenseClasses));
    Xml::setAttribute(examClass, "LicenseClassKey", rule->description);
    for (const auto &question : draw.questions()) {
        pugi::xml_node reference = examClass.append_child("Question");
        Xml::setAttribute(reference, "QuestionId", QString::number(question->questionId()));
        Xml::setNumber(reference, "VariantId", question->defaultVariant()->variantId());
    }
    return std::make_shared<ExamSimulationCompilation>(Enum::PRODUCT_BGQ, exam);
}
