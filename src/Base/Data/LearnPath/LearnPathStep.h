#pragma once

#include <QList>

#include <memory>

#include <pugixml.hpp>

#include "QuestionMaterial.h"

class PracticeData;
class PracticeDataQuestion;
class Topic;

/// One step of the guided learning path with its current questions and the answers given so far.
///
/// Questions of the step that are not in the current list were answered rightly before.
class LearnPathStep
{
public:
    using Question = std::shared_ptr<PracticeDataQuestion>;

    explicit LearnPathStep(const pugi::xml_node &element,
                           const QuestionMaterial &material = QuestionMaterial::ofSession());

    double stepId() const { return m_stepId; }
    /// 0 to 8.
    int stepIndex() const { return m_stepIndex; }
    double niveauId() const { return m_niveauId; }
    /// 0 to 2.
    int niveauIndex() const { return m_niveauIndex; }
    /// Those that the present topic tree holds.
    QList<std::shared_ptr<Topic>> topicList() const;

    // Of all questions of the step
    int stepTotalCount() const { return m_questionCount; }
    int stepCorrectCount() const;
    int stepAnsweredCount() const;

    // Of the current list
    const QList<Question> &questionList() const;
    /// Null when the list does not hold the question.
    const PracticeDataQuestion *getQuestion(qint64 questionId) const;
    int statusCorrectCount() const;
    int statusWrongCount() const { return int(questionList().size()) - statusCorrectCount(); }
    bool allAnswered() const;
    bool allCorrect() const { return statusWrongCount() == 0; }

    void clearQuestionList() { m_questionList.clear(); }
    /// Afterwards the list holds the run's questions, with what earlier runs left of them.
    void applyPracticeData(const PracticeData &run);

private:
    /// Drops what the catalogue no longer holds.
    void validateQuestionList() const;
    void completeQuestionCount();
    Question findQuestion(qint64 questionId) const;

    const QuestionMaterial &m_material;
    double m_stepId;
    int m_stepIndex;
    double m_niveauId;
    int m_niveauIndex;
    int m_questionCount;
    QList<qint64> m_topicIds;
    mutable QList<Question> m_questionList;
};
