#pragma once

#include <QHash>

#include <memory>
#include <vector>

#include "ExamClass.h"

/// The question set of one exam, by licence class, with its limits and the part that is being taken.
class ExamSimulationCompilation
{
public:
    /// The exam that the question search starts for trials.
    static constexpr QLatin1String TestExamId{"zobrelquinx"};

    /// Reads the exam element in the form that the service sends or the device keeps.
    ExamSimulationCompilation(int productId, const pugi::xml_node &element);
    ExamSimulationCompilation(const ExamSimulationCompilation &) = delete;
    ExamSimulationCompilation &operator=(const ExamSimulationCompilation &) = delete;

    /// Appends the exam element in the form for the service or for the device.
    pugi::xml_node toXML(pugi::xml_node parent, bool forService) const;

    QString examSimulationId() const { return m_examSimulationId; }
    int licenseClasses() const { return m_licenseClasses; }
    /// Minutes.
    double timeLimit() const { return m_timeLimit; }
    double pointLimit() const { return m_pointLimit; }
    QString label() const { return m_label; }
    /// The model that the exam was composed from; NaN when there is none.
    double examModelId() const { return m_examModelId; }
    void setExamModelId(double id) { m_examModelId = id; }

    const std::vector<std::unique_ptr<ExamClass>> &examClassList() const { return m_examClassList; }
    /// The classes of the part that is being taken; all of them in a review.
    QList<ExamClass *> currentExamClassList() const;
    /// Null when the exam does not ask the question.
    const ExamClassQuestion *getQuestion(qint64 questionId) const;
    int questionCount() const { return m_questionCount; }
    /// The session's question material does not hold all that the exam asks.
    bool lacksQuestions() const;

    int currentPartIndex() const { return m_currentPartIndex; }
    /// -1 before the first part is finished.
    int completedPartIndex() const { return m_completedPartIndex; }
    /// A part comes after those that are finished.
    bool hasAdditionalParts() const;
    /// The keys of its classes, with commas between them.
    QString nextClasses() const;
    /// Finishes the part that is being taken. A finished one stays finished.
    void completePart();
    /// The student may turn back before the next part is on the screen, and begin it again later.
    void startNextPart();
    /// Shows the last finished part again.
    void returnToCompletedPart();
    /// Shows all parts from now on.
    void startReviewHelper();

private:
    QString m_examSimulationId;
    int m_licenseClasses;
    int m_currentPartIndex;
    int m_completedPartIndex;
    double m_timeLimit;
    double m_pointLimit;
    QString m_label;
    double m_examModelId;
    std::vector<std::unique_ptr<ExamClass>> m_examClassList;
    QHash<qint64, ExamClassQuestion> m_questionMap;
    int m_questionCount = 0;
};
