#pragma once

#include "TextAnswerArea.h"

/// Takes a number as an answer: digits and commas, and nothing else.
class NumericAnswerArea : public TextAnswerArea
{
    Q_OBJECT
    QML_ELEMENT

public:
    using TextAnswerArea::TextAnswerArea;

protected:
    void partAdded(const SkinPartBase &part) override;
    std::shared_ptr<VoteBase> createVote() const override;
};
