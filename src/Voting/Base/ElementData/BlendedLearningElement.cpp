/*
 * Turns the votes of a class into success figures for a course's final test, per question or per
 * attempt. The element builds topic and attempt objects from its XML without votes; once
 * setVotes() hands these over, the figures are counted afresh at each call, so no totals are
 * stored.
 */
#include "BlendedLearningElement.h"

#include "BlendedLearningVote.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "StringUtil.h"

#include <algorithm>
#include <cmath>

void BlendedLearningStatistic::setMaxAttempts(int maxAttempts)
{
    if (std::exchange(m_maxAttempts, maxAttempts) != maxAttempts)
        emit maxAttemptsChanged();
}

void BlendedLearningStatistic::setVotes(const BlendedLearningVotes &votes)
{
    // The lists compare by pointer, so equal votes that were parsed anew still count as a change.
    if (std::exchange(m_votes, votes) != votes)
        emit votesChanged();
}

double BlendedLearningStatistic::fraction(int count) const
{
    const int total = numTotal();
    // Without attempts both shares are 0 and do not add up to 1.
    return total == 0 ? 0 : double(count) / total;
}

QString BlendedLearningStatistic::percentage(double fraction)
{
    return SessionData::stringTable().getShareString(fraction * 100);
}

int BlendedLearningTopicData::numTotal() const
{
    int total = 0;
    // With a limit of 2, a student with 3 attempts adds 2.
    for (const auto &vote : votes())
        total += std::min(vote->numAttempts(), maxAttempts());
    return total;
}

int BlendedLearningTopicData::numSuccess() const
{
    int count = 0;
    for (const auto &vote : votes()) {
        // The same limit as in numTotal() keeps the successes from exceeding the total.
        for (int attempt = 1; attempt <= std::min(vote->numAttempts(), maxAttempts()); ++attempt)
            count += vote->isQuestionCorrect(m_id, attempt);
    }
    return count;
}

int BlendedLearningAttemptData::numTotal() const
{
    // Counts students: whoever stopped before this attempt is missing from the total and is no
    // failure.
    return int(
        std::ranges::count_if(votes(), [this](const auto &vote) { return vote->hasAttempt(m_numAttempt); }));
}

int BlendedLearningAttemptData::numSuccess() const
{
    return int(std::ranges::count_if(
        votes(), [this](const auto &vote) { return vote->isAttemptCorrect(m_numAttempt); }));
}

int BlendedLearningElement::maxAttempts() const
{
    // Nobody takes a test more often.
    constexpr int Most = 1000;
    // An element without the attribute allows a single attempt.
    return data().attribute("maxAttempts") ? Xml::count(data(), "maxAttempts", Most) : 1;
}

QList<std::shared_ptr<BlendedLearningTopicData>> BlendedLearningElement::topics() const
{
    QList<std::shared_ptr<BlendedLearningTopicData>> topics;
    for (const pugi::xml_node topic : Xml::Elements(data()))
        topics.append(std::make_shared<BlendedLearningTopicData>(topic, maxAttempts()));
    return topics;
}

QList<std::shared_ptr<BlendedLearningAttemptData>> BlendedLearningElement::attempts() const
{
    QList<std::shared_ptr<BlendedLearningAttemptData>> attempts;
    for (int attempt = 1; attempt <= maxAttempts(); ++attempt)
        attempts.append(std::make_shared<BlendedLearningAttemptData>(attempt, maxAttempts()));
    return attempts;
}

#include "moc_BlendedLearningElement.cpp"
