/*
 * Keeps at most one option chosen by clearing the other buttons on a click; the clicked one keeps
 * its state, so it can also be switched off.
 */
#include "SingleChoiceAnswerArea.h"

#include "MultipleChoiceVote.h"

std::shared_ptr<VoteBase> SingleChoiceAnswerArea::createVote() const
{
    return voteOf<SingleChoiceVote>();
}

void SingleChoiceAnswerArea::onAnswerClick(TouchButton *answer)
{
    const QList<TouchButton *> all = answers();
    for (TouchButton *other : all) {
        if (other != answer)
            other->setSelected(false);
    }
}

#include "moc_SingleChoiceAnswerArea.cpp"
