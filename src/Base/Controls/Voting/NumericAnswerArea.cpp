/*
 * Narrows the text answer to a number: it hints at a numeric keyboard, strips minus signs whenever
 * the text changes and sends the text in a NumericVote.
 */
#include "NumericAnswerArea.h"

#include "TextVote.h"

void NumericAnswerArea::partAdded(const SkinPartBase &part)
{
    TextAnswerArea::partAdded(part);
    if (part != answerInput)
        return;
    // By Qt's definition this hint still admits a minus sign, hence the handler below.
    answerInput->setInputMethodHints(Qt::ImhFormattedNumbersOnly);
    // The service knows only digits and a decimal comma.
    connect(answerInput, &TextControl::textChanged, this,
            [this] { answerInput->setText(answerInput->text().remove(u'-')); });
}

std::shared_ptr<VoteBase> NumericAnswerArea::createVote() const
{
    const auto vote = std::make_shared<NumericVote>();
    vote->setAnswer(answerInput->text());
    return vote;
}

#include "moc_NumericAnswerArea.cpp"
