#pragma once

#include "VoteBase.h"

/// Turns what the voting service sends into elements and votes. Nothing comes of a kind that the app does not
/// know; the log tells so.
namespace VotingParser {

std::shared_ptr<ElementBase> parseVotingElement(const pugi::xml_node &data, int votingId);
std::shared_ptr<VoteBase> parseVote(const Vote &record);

} // namespace VotingParser
