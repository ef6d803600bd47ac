/*
 * Keeps a student's selection as Answer children of the vote's XML, one for each addAnswer(), so
 * it needs no fields of its own. The root's name tells single from multiple choice when
 * VotingParser reads the vote back.
 */
#pragma once

#include "VoteBase.h"

/// The options that the student selected.
class MultipleChoiceVote : public VoteBase
{
public:
    MultipleChoiceVote() : VoteBase("MultipleChoiceVote") {}
    explicit MultipleChoiceVote(const pugi::xml_node &data, const std::optional<Vote> &record = {})
        : VoteBase(data, record)
    {
    }

    /// Positions count from 0.
    void addAnswer(int position) { VoteBase::addAnswer("index", position); }
    bool isAnswerSelected(int index) const;

    bool isAnswered() const override { return !Xml::Elements(data()).isEmpty(); }
    bool isCorrect(const ElementBase &element) const override;

protected:
    // Lets a derived vote put its own name on the root.
    explicit MultipleChoiceVote(const char *name) : VoteBase(name) {}
};

/// One option at most.
class SingleChoiceVote : public MultipleChoiceVote
{
public:
    SingleChoiceVote() : MultipleChoiceVote("SingleChoiceVote") {}
    using MultipleChoiceVote::MultipleChoiceVote;
};
