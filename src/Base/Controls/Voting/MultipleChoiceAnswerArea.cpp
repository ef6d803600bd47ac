/*
 * Builds one button for each option of the open question and reads the choice back from those
 * buttons. The position of a button among the container's buttons is the index that goes into the
 * vote, so they must stay in the order of the options.
 */
#include "MultipleChoiceAnswerArea.h"

#include "ClientVotingManager.h"
#include "MultipleChoiceElement.h"
#include "MultipleChoiceVote.h"

void MultipleChoiceAnswerArea::partAdded(const SkinPartBase &part)
{
    AnswerAreaBase::partAdded(part);
    updateVotingElement();
}

void MultipleChoiceAnswerArea::updateVotingElement()
{
    // Parts arrive one at a time, so an update can come before both are there.
    if (!cntAnswers || !fctMultipleChoiceAnswer)
        return;
    const QList<TouchButton *> old = answers();
    for (TouchButton *answer : old) {
        // deleteLater() leaves the button alive until the event loop runs; without its parent item
        // it no longer counts in answers().
        answer->setParentItem(nullptr);
        answer->deleteLater();
    }
    const auto element =
        std::dynamic_pointer_cast<MultipleChoiceElement>(ClientVotingManager::instance().votingElement());
    if (!element)
        return;
    for (const auto &option : element->answers()) {
        auto *answer =
            qobject_cast<TouchButton *>(fctMultipleChoiceAnswer->create(qmlContext(fctMultipleChoiceAnswer)));
        answer->setLabel(option->text());
        connect(answer, &PushButton::clicked, this, [this, answer] { onAnswerClick(answer); });
        answer->setParent(cntAnswers);
        answer->setParentItem(cntAnswers);
    }
}

QList<TouchButton *> MultipleChoiceAnswerArea::answers() const
{
    QList<TouchButton *> answers;
    const auto children = cntAnswers->childItems();
    for (QQuickItem *child : children) {
        if (auto *answer = qobject_cast<TouchButton *>(child))
            answers.append(answer);
    }
    return answers;
}

std::shared_ptr<VoteBase> MultipleChoiceAnswerArea::createVote() const
{
    // With the second and third of three buttons selected, the vote gets 1 and 2.
    return voteOf<MultipleChoiceVote>();
}

#include "moc_MultipleChoiceAnswerArea.cpp"
