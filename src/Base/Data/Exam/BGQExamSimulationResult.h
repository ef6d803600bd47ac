#pragma once

#include <QString>

#include <limits>
#include <optional>

#include <pugixml.hpp>

#include "ExamResultBase.h"

class PracticeData;
class PracticeDataQuestion;
class QuestionBase;

/// The result of one exam of the professional drivers' initial qualification, as the service tells it or
/// scored on the device.
///
/// What is named after single choice covers all choice questions. The student and the instructor rate the
/// open answers.
class BGQExamSimulationResult : public ExamResultBase
{
public:
    static BGQExamSimulationResult fromXML(const pugi::xml_node &element);
    /// Nothing when the exam asks a question that cannot be scored.
    static std::optional<BGQExamSimulationResult> fromPracticeData(const PracticeData &run);

    /// With the student's own ratings.
    int result() const override { return m_result; }
    /// An EXAMRESULT_ value; NaN when the service sent none.
    double instructorResult() const { return m_instructorResult; }
    /// The instructor's judgement, where there is one, goes before the student's.
    double outcome() const { return qIsNaN(m_instructorResult) ? m_result : m_instructorResult; }

    double totalPoints() const { return maxSingleChoicePoints + maxOpenPoints; }
    double points() const { return singleChoicePoints + openPoints; }
    /// NaN while the instructor has rated nothing.
    double instructorPoints() const { return singleChoicePoints + instructorOpenPoints; }

    QString label;
    /// False when the exam was cut off.
    bool isCompleted = true;

    double maxSingleChoicePoints = 0;
    double singleChoicePoints = 0;
    int singleChoiceCorrectCount = 0;
    int singleChoiceWrongCount = 0;
    int singleChoiceNotAnsweredCount = 0;
    double maxOpenPoints = 0;
    double openPoints = 0;
    /// NaN while there is no rating.
    double instructorOpenPoints = std::numeric_limits<double>::quiet_NaN();
    int openAnsweredCount = 0;
    int openNotAnsweredCount = 0;
    bool hasStudentRating = false;
    bool hasUnratedOpenQuestions = false;

private:
    bool count(const QuestionBase &question, const PracticeDataQuestion *record, double instructorRating);

    int m_result = 0;
    double m_instructorResult = std::numeric_limits<double>::quiet_NaN();
};
