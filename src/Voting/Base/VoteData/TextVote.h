#pragma once

#include "VoteBase.h"

/// What the student typed.
class TextVote : public VoteBase
{
public:
    TextVote() : TextVote("TextVote") {}
    explicit TextVote(const pugi::xml_node &data, const std::optional<Vote> &record = {})
        : VoteBase(data, record)
    {
    }

    QString answer() const { return Xml::text(data(), "answer"); }
    void setAnswer(const QString &answer) { Xml::setAttribute(data(), "answer", answer); }

    bool isAnswered() const override { return !answer().isEmpty(); }
    /// Letter case does not matter, anything else does.
    bool isCorrect(const ElementBase &element) const override;

protected:
    explicit TextVote(const char *name) : VoteBase(name) {}
};

/// A number as the student typed it, with a decimal comma.
class NumericVote : public TextVote
{
public:
    NumericVote() : TextVote("NumericVote") {}
    using TextVote::TextVote;
};
