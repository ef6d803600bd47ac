#pragma once

#include "FlashCardQuestion.h"
#include "Share.h"

/// How many questions were answered, and how.
struct AnswerCounts
{
    int correct = 0;
    int wrong = 0;
    int open = 0;
    int unanswered = 0;

    int total() const { return correct + wrong + open + unanswered; }

    /// The shares add up to 100: the largest takes what rounding leaves over. Of nothing there is none: NaN.
    double percentage(int AnswerCounts::*kind) const
    {
        static constexpr int AnswerCounts::*kinds[]{&AnswerCounts::unanswered, &AnswerCounts::wrong,
                                                    &AnswerCounts::open, &AnswerCounts::correct};
        const auto largest =
            *std::ranges::max_element(kinds, {}, [this](auto candidate) { return this->*candidate; });
        if (kind != largest || total() == 0)
            return percentOf(this->*kind, total());
        double rest = 100;
        for (const auto other : kinds) {
            if (other != largest)
                rest -= percentOf(this->*other, total());
        }
        return rest;
    }

    void add(const FlashCardQuestion &card)
    {
        if (!card.isAnswered())
            ++unanswered;
        else if (card.isOpen())
            ++open;
        else
            ++(card.isLastAnswerCorrect() ? correct : wrong);
    }

    AnswerCounts &operator+=(const AnswerCounts &other)
    {
        correct += other.correct;
        wrong += other.wrong;
        open += other.open;
        unanswered += other.unanswered;
        return *this;
    }
};
