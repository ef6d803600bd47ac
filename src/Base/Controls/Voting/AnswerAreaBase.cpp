/*
 * Ties an answer area to the voting manager once it enters the screen: a new question refreshes
 * the area, and a call to save collects the vote from the subclass.
 */
#include "AnswerAreaBase.h"

#include "ClientVotingManager.h"

void AnswerAreaBase::enterScreen()
{
    SkinnedComponent::enterScreen();
    const ClientVotingManager &client = ClientVotingManager::instance();
    subscribe(&client, &ClientVotingManager::votingElementReceived, this,
              &AnswerAreaBase::updateVotingElement);
    subscribe(&client, &ClientVotingManager::saveVote, this, &AnswerAreaBase::saveVote);
    // The question may have arrived before the subscription, so it is fetched once here.
    updateVotingElement();
}

void AnswerAreaBase::saveVote()
{
    if (const auto vote = createVote())
        ClientVotingManager::instance().setCurrentVote(vote);
}

#include "moc_AnswerAreaBase.cpp"
