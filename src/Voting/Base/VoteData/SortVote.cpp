/*
 * Reads the student's order from the Answer children: a child's position is the chosen place, its
 * sortIndex the right one, so the order is right when both agree throughout.
 */
#include "SortVote.h"

#include "SortElement.h"

using namespace Qt::StringLiterals;

bool SortVote::isIndexCorrect(int position) const
{
    const auto answers = data().children("Answer");
    // The bounds keep std::next() from running past the last child.
    if (position < 0 || position >= std::distance(answers.begin(), answers.end()))
        return false;
    return hasNumber(*std::next(answers.begin(), position), "sortIndex", position);
}

bool SortVote::isAnswered() const
{
    return Xml::text(data(), "isAnswered") == "true"_L1;
}

void SortVote::setIsAnswered(bool isAnswered)
{
    Xml::setAttribute(data(), "isAnswered", isAnswered ? u"true"_s : u"false"_s);
}

bool SortVote::isCorrect(const ElementBase &element) const
{
    const auto *question = dynamic_cast<const SortElement *>(&element);
    const auto answers = data().children("Answer");
    // A vote with too few or too many options fails before any is compared.
    if (!question || question->answers().size() != std::distance(answers.begin(), answers.end()))
        return false;
    int position = 0;
    for (const pugi::xml_node &answer : answers) {
        if (!hasNumber(answer, "sortIndex", position++))
            return false;
    }
    return true;
}
