/*
 * Takes a typed answer: a new text question empties the input and shows the text that goes with
 * it, and Enter in the field sends the vote.
 */
#include "TextAnswerArea.h"

#include "ClientVotingManager.h"
#include "TextElement.h"
#include "TextVote.h"
#include "WriteLabel.h"

void TextAnswerArea::partAdded(const SkinPartBase &part)
{
    AnswerAreaBase::partAdded(part);
    if (part == answerInput)
        connect(answerInput, &TextField::enter, this, [] { ClientVotingManager::instance().sendVote(); });
    updateVotingElement();
}

void TextAnswerArea::updateVotingElement()
{
    const auto element =
        std::dynamic_pointer_cast<TextElement>(ClientVotingManager::instance().votingElement());
    // Without a text question the input keeps what was typed; the input itself may still be
    // missing while parts arrive.
    if (!element || !answerInput)
        return;
    answerInput->setText({});
    writeLabel(answerTextDisplay, element->answerText());
}

std::shared_ptr<VoteBase> TextAnswerArea::createVote() const
{
    const auto vote = std::make_shared<TextVote>();
    vote->setAnswer(answerInput->text());
    return vote;
}

#include "moc_TextAnswerArea.cpp"
