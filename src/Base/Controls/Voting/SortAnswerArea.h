#pragma once

#include "AnswerAreaBase.h"
#include "DragGroup.h"
#include "ItemRenderer.h"

/// The options of a question, which the student brings into their order.
class SortAnswerArea : public AnswerAreaBase
{
    Q_OBJECT
    QML_ELEMENT

public:
    using AnswerAreaBase::AnswerAreaBase;

protected:
    void partAdded(const SkinPartBase &part) override;
    void updateVotingElement() override;
    std::shared_ptr<VoteBase> createVote() const override;

    SkinPart<DragGroup> cntAnswers{this, "cntAnswers", SkinPartBase::Required};

private:
    /// An order that the student has not touched is no answer, whatever it is.
    bool m_sortChanged = false;
};
