#pragma once

#include <QList>

#include <memory>

#include <pugixml.hpp>

class PracticeData;
class PracticeDataQuestion;

/// One step of the guided learning path with its current questions and the answers given so far.
class LearnPathStep
{
public:
    explicit LearnPathStep(const pugi::xml_node &element);

    double stepId() const { return m_stepId; }
    /// 0 to 8.
    int stepIndex() const { return m_stepIndex; }
    /// 0 to 2.
    int niveauIndex() const { return m_niveauIndex; }

    const QList<std::shared_ptr<PracticeDataQuestion>> &questionList() const { return m_questionList; }
    /// Null when the current list does not hold the question.
    const PracticeDataQuestion *getQuestion(int questionId) const;
    void clearQuestionList() { m_questionList.clear(); }

    /// Afterwards the list holds the run's questions, with what earlier runs left of them.
    void applyPracticeData(const PracticeData &run);

private:
    std::shared_ptr<PracticeDataQuestion> findQuestion(int questionId) const;

    double m_stepId;
    int m_stepIndex;
    int m_niveauIndex;
    QList<std::shared_ptr<PracticeDataQuestion>> m_questionList;
};
