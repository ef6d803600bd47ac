/*
 * Reads whether an option is right and counts its voters by asking each vote for the option's
 * index.
 */
#include "MultipleChoiceElement.h"

#include "MultipleChoiceVote.h"

#include <algorithm>

// Only the exact lower-case text "true" marks a right option.
MultipleChoiceAnswerData::MultipleChoiceAnswerData(const pugi::xml_node &data)
    : AnswerDataBase(data), m_correct(Xml::text(data, "correct") == QLatin1String("true"))
{
}

void MultipleChoiceAnswerData::updateVotecount(const QList<std::shared_ptr<MultipleChoiceVote>> &votes)
{
    setVotecount(
        std::ranges::count_if(votes, [this](const auto &vote) { return vote->isAnswerSelected(index()); }));
}

#include "moc_MultipleChoiceElement.cpp"
