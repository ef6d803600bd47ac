/*
 * Counts for an option the votes that have it at its right place.
 */
#include "SortElement.h"

#include "SortVote.h"

#include <algorithm>

void SortAnswerData::updateVotecount(const QList<std::shared_ptr<SortVote>> &votes)
{
    setVotecount(
        std::ranges::count_if(votes, [this](const auto &vote) { return vote->isIndexCorrect(m_sortIndex); }));
}

#include "moc_SortElement.cpp"
