#include "GuidedLearnPath.h"

#include "PracticeData.h"
#include "Xml.h"

#include <algorithm>
#include <utility>

void GuidedLearnPath::loadDataFromXML(const pugi::xml_node &element)
{
    m_position = std::max(0, Xml::integer(element, "CurrentStepIndex"));
    m_steps.clear();
    for (const pugi::xml_node child : Xml::Elements(element))
        m_steps.push_back(std::make_unique<LearnPathStep>(child));
    emit loaded();
    enqueueDelayedChangeEvent();
}

void GuidedLearnPath::cleanup()
{
    m_steps.clear();
    m_position = 0;
    m_newQuestionList = false;
}

const LearnPathStep *GuidedLearnPath::currentStep() const
{
    return m_position < int(m_steps.size()) ? m_steps[size_t(m_position)].get() : nullptr;
}

int GuidedLearnPath::niveauIndex() const
{
    const LearnPathStep *step = currentStep();
    return step ? step->niveauIndex() : 3;
}

int GuidedLearnPath::stepIndex() const
{
    const LearnPathStep *step = currentStep();
    if (!step)
        return 9;
    // Some steps are numbered within their level.
    const int first = step->niveauIndex() == 2 ? 6 : step->niveauIndex() == 1 ? 3 : 0;
    return std::max(first, step->stepIndex());
}

double GuidedLearnPath::stepId() const
{
    const LearnPathStep *step = currentStep();
    return step ? step->stepId() : -1;
}

const PracticeDataQuestion *GuidedLearnPath::getQuestion(int questionId) const
{
    const LearnPathStep *step = currentStep();
    return step ? step->getQuestion(questionId) : nullptr;
}

bool GuidedLearnPath::takeNewQuestionList()
{
    return std::exchange(m_newQuestionList, false);
}

void GuidedLearnPath::applyPracticeData(const PracticeData &run)
{
    if (run.learnPathStepIndex() > m_position)
        m_position = int(run.learnPathStepIndex());
    const auto step = std::ranges::find_if(
        m_steps, [&run](const auto &candidate) { return candidate->stepId() == run.learnPathStepId(); });
    if (step != m_steps.end()) {
        if (run.newQuestionList())
            (*step)->clearQuestionList();
        (*step)->applyPracticeData(run);
    }
    enqueueDelayedChangeEvent();
}

#include "moc_GuidedLearnPath.cpp"
