#pragma once

#include "MultipleChoiceAnswerArea.h"

/// The options of a question, of which the student chooses one. A tap on that one takes the choice back.
class SingleChoiceAnswerArea : public MultipleChoiceAnswerArea
{
    Q_OBJECT
    QML_ELEMENT

public:
    using MultipleChoiceAnswerArea::MultipleChoiceAnswerArea;

protected:
    std::shared_ptr<VoteBase> createVote() const override;
    void onAnswerClick(TouchButton *answer) override;
};
