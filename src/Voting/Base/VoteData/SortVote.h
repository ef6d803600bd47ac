#pragma once

#include "VoteBase.h"

/// The order into which the student brought the options.
class SortVote : public VoteBase
{
public:
    SortVote() : VoteBase("SortVote") {}
    explicit SortVote(const pugi::xml_node &data, const std::optional<Vote> &record = {})
        : VoteBase(data, record)
    {
    }

    /// Adds the next option from the top by its right place.
    void addAnswer(int sortIndex) { VoteBase::addAnswer("sortIndex", sortIndex); }
    /// The option at this position is where it belongs.
    bool isIndexCorrect(int position) const;

    /// The student has moved an option.
    bool isAnswered() const override;
    void setIsAnswered(bool isAnswered);
    bool isCorrect(const ElementBase &element) const override;
};
