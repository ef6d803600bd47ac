#include "PerceptionQuestionMenuItemRenderer.h"

#include "Enum.h"
#include "PerceptionQuestion.h"
#include "PerceptionQuestionContainer.h"
#include "SessionData.h"
#include "StatusManager.h"

using namespace Qt::StringLiterals;

void PerceptionQuestionMenuItemRenderer::showItem()
{
    const auto question = data().value<std::shared_ptr<PerceptionQuestion>>();
    const auto text = SessionData::perceptionQuestions().getText(question->questionId());
    setLabel(text ? text->question : QString());
    const auto next = question->subQuestion();
    setResult(!question->answered()                               ? QString()
              : question->correct() && (!next || next->correct()) ? u"correct"_s
                                                                  : u"wrong"_s);
    showPicture(Enum::IMAGE_TYPE_PerceptionQuestionThumbnail, question->pictureId());
}

void PerceptionQuestionMenuItemRenderer::onMouseClick()
{
    SessionData::perceptionQuestions().setCurrentQuestion(
        data().value<std::shared_ptr<PerceptionQuestion>>());
    StatusManager::instance().goToState(Enum::STATE_PerceptionQuestion);
}

#include "moc_PerceptionQuestionMenuItemRenderer.cpp"
