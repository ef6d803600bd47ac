/*
 * Compares the selected options in the vote's XML with the element's options, matching them by
 * index.
 */
#include "MultipleChoiceVote.h"

#include "MultipleChoiceElement.h"

#include <algorithm>

bool MultipleChoiceVote::isAnswerSelected(int index) const
{
    return std::ranges::any_of(data().children("Answer"), [index](const pugi::xml_node &answer) {
        return hasNumber(answer, "index", index);
    });
}

bool MultipleChoiceVote::isCorrect(const ElementBase &element) const
{
    const auto *question = dynamic_cast<const MultipleChoiceElement *>(&element);
    return question && std::ranges::all_of(question->answers(), [this](const auto &answer) {
               // Each option must agree both ways: if 0 and 2 are right, selecting 0 alone or 0, 1
               // and 2 fails.
               return isAnswerSelected(answer->index()) == answer->correct();
           });
}
