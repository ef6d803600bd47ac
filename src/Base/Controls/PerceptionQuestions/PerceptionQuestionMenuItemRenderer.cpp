/*
 * Fills a tile from its question with label, result and thumbnail. TrainerTile calls showItem()
 * only when there is data and a picture part, while showText() also runs alone when the texts
 * change.
 */
#include "PerceptionQuestionMenuItemRenderer.h"

#include "Accessors.h"
#include "Enum.h"
#include "PerceptionQuestion.h"
#include "PerceptionQuestionContainer.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "Texts.h"

using namespace Qt::StringLiterals;

void PerceptionQuestionMenuItemRenderer::enterScreen()
{
    TrainerTile::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &PerceptionQuestionMenuItemRenderer::showText);
}

void PerceptionQuestionMenuItemRenderer::showText()
{
    const auto question = data().value<std::shared_ptr<PerceptionQuestion>>();
    // Either the question or its text may be missing; the label is then empty.
    const auto text =
        question ? SessionData::perceptionQuestions().getText(question->questionId()) : std::nullopt;
    setLabel(text ? text->question : QString());
}

void PerceptionQuestionMenuItemRenderer::showItem()
{
    const auto question = data().value<std::shared_ptr<PerceptionQuestion>>();
    showText();
    const auto next = question->subQuestion();
    // A second question counts too: the first right and the second wrong gives "wrong". While the
    // first is unanswered the result stays empty, whatever the second holds.
    setResult(!question->answered()                               ? QString()
              : question->correct() && (!next || next->correct()) ? u"correct"_s
                                                                  : u"wrong"_s);
    showPicture(Enum::IMAGE_TYPE_PerceptionQuestionThumbnail, question->pictureId());
}

void PerceptionQuestionMenuItemRenderer::onMouseClick()
{
    // The question must be current before the state changes to the one that asks it.
    SessionData::perceptionQuestions().setCurrentQuestion(
        data().value<std::shared_ptr<PerceptionQuestion>>());
    status().goToState(Enum::STATE_PerceptionQuestion);
}

#include "moc_PerceptionQuestionMenuItemRenderer.cpp"
