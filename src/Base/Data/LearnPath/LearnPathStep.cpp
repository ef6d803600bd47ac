#include "LearnPathStep.h"

#include "Enum.h"
#include "PracticeData.h"
#include "Xml.h"

#include <algorithm>
#include <utility>

LearnPathStep::LearnPathStep(const pugi::xml_node &element)
    : m_stepId(Xml::number(element, "LearnPathStepId", 0)),
      m_stepIndex(Xml::integer(element, "LearnPathStepIndex")),
      m_niveauIndex(Xml::integer(element, "LearnPathNiveauIndex"))
{
    for (const pugi::xml_node child : element.children("Question")) {
        const auto question =
            std::make_shared<PracticeDataQuestion>(Enum::PRODUCT_TARNWICK, Xml::integer(child, "QuestionId"));
        question->readXML(child);
        m_questionList.append(question);
    }
}

std::shared_ptr<PracticeDataQuestion> LearnPathStep::findQuestion(int questionId) const
{
    const auto found = std::ranges::find_if(
        m_questionList, [questionId](const auto &question) { return question->questionId() == questionId; });
    return found == m_questionList.end() ? nullptr : *found;
}

const PracticeDataQuestion *LearnPathStep::getQuestion(int questionId) const
{
    return findQuestion(questionId).get();
}

void LearnPathStep::applyPracticeData(const PracticeData &run)
{
    QList<std::shared_ptr<PracticeDataQuestion>> questions;
    for (const PracticeDataQuestion &answered : run.questionList()) {
        if (!PracticeDataQuestion::findQuestion(run.productId(), answered.questionId()))
            continue;
        auto question = findQuestion(answered.questionId());
        if (!question)
            question = std::make_shared<PracticeDataQuestion>(run.productId(), answered.questionId());
        question->applyPracticeData(answered);
        questions.append(question);
    }
    m_questionList = std::move(questions);
}
