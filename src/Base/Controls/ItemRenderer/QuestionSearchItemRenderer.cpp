/*
 * Shows a found question by its official number and the text of its current variant. A new part, a
 * new item, entering the screen and changed texts each lead to updateText(), which reads the item
 * anew, so their order does not matter. A tap only reports the row to the list.
 */
#include "QuestionSearchItemRenderer.h"

#include "IQuestion.h"
#include "IQuestionVariant.h"
#include "QuestionTextContainer.h"
#include "SessionData.h"
#include "Texts.h"
#include "WriteLabel.h"

using Question = std::shared_ptr<IQuestion>;

void QuestionSearchItemRenderer::partAdded(const SkinPartBase &part)
{
    ItemRenderer::partAdded(part);
    if (part == officialQuestionNumberDisplay)
        updateText();
}

void QuestionSearchItemRenderer::enterScreen()
{
    ItemRenderer::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &QuestionSearchItemRenderer::updateText);
    updateText();
}

void QuestionSearchItemRenderer::onMouseClick()
{
    // A row without a question does not report taps.
    if (data().value<Question>())
        tellChange();
}

QString QuestionSearchItemRenderer::accessibleRemark() const
{
    const auto question = data().value<Question>();
    return question ? question->officialQuestionNr() : QString();
}

void QuestionSearchItemRenderer::updateText()
{
    const auto question = data().value<Question>();
    if (!question)
        return;
    writeLabel(officialQuestionNumberDisplay, question->officialQuestionNr());
    // The text is looked up under the question's own product, which need not be the current one,
    // and under the variant that is current at this moment.
    setLabel(SessionData::getQuestionTextsByProductId(question->productId())
                 .getText(question->questionId(), question->currentVariant()->variantId(), "QuestionText"));
}

#include "moc_QuestionSearchItemRenderer.cpp"
