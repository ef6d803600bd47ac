#pragma once

#include <memory>
#include <vector>

#include "DelayedActionCollector.h"
#include "LearnPathStep.h"

/// The guided learning path: nine steps in three levels, and how far the student has come.
class GuidedLearnPath : public DelayedActionCollector
{
    Q_OBJECT

public:
    using DelayedActionCollector::DelayedActionCollector;

    void loadDataFromXML(const pugi::xml_node &element);
    void cleanup();

    bool completed() const { return m_position >= 9; }

    /// Null before the path is loaded and after its last step.
    const LearnPathStep *currentStep() const;
    /// 3 without a current step.
    int niveauIndex() const;
    /// 9 without a current step.
    int stepIndex() const;
    /// -1 without a current step.
    double stepId() const;

    /// The current step's record of a question; null when it is not in the current list.
    const PracticeDataQuestion *getQuestion(int questionId) const;

    /// A new question list was begun for the current step. The next run takes the news to the service.
    void setNewQuestionList(bool isNew) { m_newQuestionList = isNew; }
    bool takeNewQuestionList();

    /// Folds a run into the step that it names.
    void applyPracticeData(const PracticeData &run);

signals:
    /// A new path replaced the old one, runs folded in before included.
    void loaded();

private:
    std::vector<std::unique_ptr<LearnPathStep>> m_steps;
    int m_position = 0;
    bool m_newQuestionList = false;
};
