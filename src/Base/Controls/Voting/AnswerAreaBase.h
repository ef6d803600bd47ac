#pragma once

#include <memory>

#include "SkinnedComponent.h"

class VoteBase;

/// Base of the areas in which the student answers the open question of a vote. The vote is built when it is
/// to be sent.
class AnswerAreaBase : public SkinnedComponent
{
    Q_OBJECT

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    void enterScreen() override;

    /// There is another question, or none any more.
    virtual void updateVotingElement() = 0;
    /// Null when there is nothing to answer.
    virtual std::shared_ptr<VoteBase> createVote() const = 0;

private:
    void saveVote();
};
