#pragma once

#include "AnswerAreaBase.h"
#include "TextField.h"

/// Takes an answer in the student's own words.
class TextAnswerArea : public AnswerAreaBase
{
    Q_OBJECT
    QML_ELEMENT

public:
    using AnswerAreaBase::AnswerAreaBase;

protected:
    void partAdded(const SkinPartBase &part) override;
    void updateVotingElement() override;
    std::shared_ptr<VoteBase> createVote() const override;

    SkinPart<TextField> answerInput{this, "answerInput", SkinPartBase::Required};
    /// Stands beside the input: a unit, for example.
    SkinPart<QQuickItem> answerTextDisplay{this, "answerTextDisplay", SkinPartBase::Required};
};
