#pragma once

#include <algorithm>
#include <iterator>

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

    /// The shares add up to 100: what rounding leaves over falls to the first that is still there with it. Of
    /// nothing there is no share: NaN.
    double percentage(int AnswerCounts::*kind) const
    {
        static constexpr int AnswerCounts::*kinds[]{&AnswerCounts::unanswered, &AnswerCounts::wrong,
                                                    &AnswerCounts::open, &AnswerCounts::correct};
        const auto share = [this](int AnswerCounts::*of) { return percentOf(this->*of, total()); };
        double rest = 100;
        for (const auto each : kinds)
            rest -= share(each);
        const auto taker = std::ranges::find_if(
            kinds, [&](auto candidate) { return this->*candidate > 0 && share(candidate) + rest >= 1; });
        return share(kind) + (taker != std::end(kinds) && *taker == kind ? rest : 0);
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
