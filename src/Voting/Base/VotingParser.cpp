/*
 * Turns the voting service's XML into objects: questions by the number in their type attribute,
 * votes by the name of their root element. Both functions log an unknown kind and return null, so
 * callers have to check. A new kind of question needs a branch in each, and the names tested here
 * must match those that the vote classes give their roots.
 */
#include "VotingParser.h"

#include "BlendedLearningElement.h"
#include "BlendedLearningVote.h"
#include "Log4Flex.h"
#include "MultipleChoiceElement.h"
#include "MultipleChoiceVote.h"
#include "SortElement.h"
#include "SortVote.h"
#include "TextElement.h"
#include "TextVote.h"
#include "VotingType.h"

using namespace Qt::StringLiterals;

std::shared_ptr<ElementBase> VotingParser::parseVotingElement(const pugi::xml_node &data, int votingId)
{
    const int type = Xml::integer(data, "type");
    switch (type) {
    case VotingType::Numeric:
        return std::make_shared<NumericElement>(data, votingId);
    case VotingType::Text:
        return std::make_shared<TextElement>(data, votingId);
    case VotingType::MultipleChoice:
        return std::make_shared<MultipleChoiceElement>(data, votingId);
    case VotingType::Sort:
        return std::make_shared<SortElement>(data, votingId);
    case VotingType::SingleChoice:
        return std::make_shared<SingleChoiceElement>(data, votingId);
    case VotingType::BlendedLearning:
        return std::make_shared<BlendedLearningElement>(data, votingId);
    // Buzzer questions end up here too: they have a number but no element class.
    default:
        Log4Flex::error(u"Voting type '%1' not implemented!"_s.arg(type));
        return nullptr;
    }
}

std::shared_ptr<VoteBase> VotingParser::parseVote(const Vote &record)
{
    // This document lasts only for the call; the vote copies the element into a document of its
    // own and can outlive it.
    pugi::xml_document document;
    Xml::parse(document, record.data.toUtf8());
    const pugi::xml_node data = document.document_element();
    const QString name = Xml::localName(data);
    if (name == "MultipleChoiceVote"_L1)
        return std::make_shared<MultipleChoiceVote>(data, record);
    if (name == "SingleChoiceVote"_L1)
        return std::make_shared<SingleChoiceVote>(data, record);
    if (name == "SortVote"_L1)
        return std::make_shared<SortVote>(data, record);
    if (name == "TextVote"_L1)
        return std::make_shared<TextVote>(data, record);
    if (name == "NumericVote"_L1)
        return std::make_shared<NumericVote>(data, record);
    // This root name lacks the ending that the others share.
    if (name == "BlendedLearning"_L1)
        return std::make_shared<BlendedLearningVote>(data, record);
    Log4Flex::error(u"Vote type '%1' not implemented!"_s.arg(name));
    return nullptr;
}
