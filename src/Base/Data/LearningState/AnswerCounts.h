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

    double percentage(int count) const { return percentOf(count, total()); }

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
