#pragma once

#include <QList>
#include <QString>

#include <memory>

#include <pugixml.hpp>

class ExamSimulationCompilation;

/// How many points the questions of a topic, and of all topics below it, may bring into an exam.
struct ExamCreationTopicConstraint
{
    qint64 topicId = 0;
    /// 0 means no limit.
    int sumPoints = 0;
    /// Limits points only: by itself it lets no question in.
    bool restrictedByPointsOnly = false;
};

/// The rule by which the exams of one professional-driver class are composed.
struct ExamCreationConstraint
{
    explicit ExamCreationConstraint(const pugi::xml_node &element);

    /// From 1; the class is the bit 2^(id-1).
    int licenseClassId;
    int licenseClassBit() const;
    int licenseClasses;
    QString description;
    /// Minutes.
    double timeLimit;
    /// What the questions of an exam add up to.
    double maxPoints;
    QList<ExamCreationTopicConstraint> topicConstraints;
};

/// The rules for exams of the professional drivers' initial qualification, and the exams composed by them.
class BGQExamSimulationContainer
{
public:
    void loadFromXML(const pugi::xml_node &element);
    void cleanup();
    bool isLoaded() const;

    /// The rules of the account's classes.
    QList<ExamCreationConstraint> getValidExamCreationConstraints() const;

    /// Composes an exam for a class that has a valid rule. Throws CreateExamError when the draw does not come
    /// out, and may be tried again then.
    std::shared_ptr<ExamSimulationCompilation> createExam(int licenseClassId) const;

private:
    bool m_loaded = false;
    QList<ExamCreationConstraint> m_constraints;
};
