#pragma once

#include "VoteBase.h"

/// A student's results in the final test of a course. The course program votes, never the app.
class BlendedLearningVote : public VoteBase
{
public:
    explicit BlendedLearningVote(const pugi::xml_node &data, const std::optional<Vote> &record = {});

    // Attempts count from 1.
    int numAttempts() const { return int(m_attempts.size()); }
    bool hasAttempt(int number) const { return number >= 1 && number <= numAttempts(); }
    bool isAttemptCorrect(int number) const;
    bool isQuestionCorrect(const QString &id, int number) const;

    bool isAnswered() const override { return !m_attempts.isEmpty(); }
    /// The last attempt decides, whatever the element.
    bool isCorrect(const ElementBase &element) const override;

private:
    struct Question
    {
        QString id;
        bool success;
    };
    struct Attempt
    {
        bool success = false;
        QList<Question> questions;
    };

    QList<Attempt> m_attempts;
};
