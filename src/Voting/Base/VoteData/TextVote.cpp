/*
 * Judges typed answers, numeric ones included, by comparing the lower-cased texts.
 */
#include "TextVote.h"

#include "TextElement.h"

bool TextVote::isCorrect(const ElementBase &element) const
{
    const auto *question = dynamic_cast<const TextElement *>(&element);
    return question && question->correct().toLower() == answer().toLower();
}
