#pragma once

#include <QList>
#include <QString>

#include <optional>

#include <pugixml.hpp>

#include "ExamResultBase.h"

class ExamClass;
class PracticeData;

/// The result of one licence class of an exam.
struct ExamClassResult
{
    /// Nothing when the element holds no result.
    static std::optional<ExamClassResult> fromXML(const pugi::xml_node &element);
    /// Scores a class of the record's exam, together with the basic knowledge that counts for it.
    static ExamClassResult fromPracticeData(const PracticeData &record, const ExamClass &examClass,
                                            const std::optional<ExamClassResult> &basicKnowledge);

    int totalCount() const { return correctCount + wrongCount + notAnsweredCount; }

    /// Null for the basic knowledge.
    QString licenseClassKey;
    int licenseClass = 0;
    /// An EXAMRESULT_ value.
    int result = 0;
    /// Failed by two wrong answers to questions of 5 points.
    bool hardQuestionsRule = false;
    int correctCount = 0;
    int wrongCount = 0;
    int notAnsweredCount = 0;
    double wrongValueSum = 0;
    /// Error points when all answers are wrong.
    double totalWrongValueSum = 0;
    int hardWrongCount = 0;
};

/// The result of one exam, as the service tells it or scored on the device.
class ExamSimulationResult : public ExamResultBase
{
public:
    static ExamSimulationResult fromXML(const pugi::xml_node &element);
    /// Scores the parts that were taken.
    static ExamSimulationResult fromPracticeData(const PracticeData &record);

    int result() const override;

    /// Null while the result counts.
    QString inactiveSince;
    /// An exam of the former moped licence, which has no basic knowledge.
    bool isOldMofa = false;
    bool isMockExam = false;
    bool isForcedExam = false;
    /// False when the next part builds on a class that was failed.
    bool baseClassesPassed = true;
    int licenseClasses = 0;
    std::optional<ExamClassResult> basicKnowledgeResult;
    QList<ExamClassResult> classResults;

    // Over the basic knowledge and all classes
    double wrongValueSum() const;
    double totalWrongValueSum() const;
    int correctCount() const;
    int wrongCount() const;
    int answeredCount() const { return correctCount() + wrongCount(); }
    int totalCount() const;

private:
    template <typename T>
    T sum(T ExamClassResult::*value) const;
};
