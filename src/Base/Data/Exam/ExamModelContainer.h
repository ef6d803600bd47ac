#pragma once

#include <QList>
#include <QString>

#include <memory>

#include <pugixml.hpp>

#include "QuestionBase.h"

class ExamSimulationCompilation;

/// A part of an exam model: how many questions it asks, and which.
struct ExamModelPart
{
    bool isAllowed(const QuestionBase &question) const;

    int questionCount = 0;
    /// Answers that a question must at least offer.
    int answerCount = 0;
    /// Empty allows all questions.
    QList<qint64> allowedQuestions;
};

/// The plan by which an exam is composed on the device, and the rules that it is scored by.
struct ExamModel
{
    explicit ExamModel(const pugi::xml_node &element);

    bool isAllowed(const QuestionBase &question) const { return question.licenseClasses() & licenseClasses; }

    /// Error points of a wrong answer to the variant. Only choice questions use the ticked answers.
    int wrongValue(const IQuestionVariant &variant, int givenAnswer) const;
    /// Error points when nothing about the answer is right.
    int totalWrongValue(const IQuestionVariant &variant) const;

    double examModelId;
    QString name;
    bool isShortExam;
    /// Minutes.
    double time;
    /// Error points with which the exam is still passed.
    double maxErrorCount;
    int licenseClasses;
    /// An EXAMMODELTYPE_ value.
    int examModelTypeId;
    QList<ExamModelPart> examModelParts;
};

/// The exam models of the partner edition, and the exams composed from them.
class ExamModelContainer
{
public:
    using Model = std::shared_ptr<const ExamModel>;

    void loadFromXML(const pugi::xml_node &element);
    void cleanup();
    bool isLoaded() const;

    const QList<Model> &examModels() const { return m_examModels; }
    /// Null when there is none with that id.
    Model getExamModel(double id) const;

    /// Composes a new exam. Null when the catalogue has too few questions for it.
    std::shared_ptr<ExamSimulationCompilation> createExam(double examModelId) const;

private:
    using Question = std::shared_ptr<QuestionBase>;

    static QList<Question> chooseQuestions(const ExamModel &model);
    static std::shared_ptr<ExamSimulationCompilation> compose(const ExamModel &model,
                                                              const QList<Question> &questions);

    bool m_loaded = false;
    QList<Model> m_examModels;
};
