/*
 * Rebuilds the attempts at a final test from the flat list of events in the vote's XML, taken in
 * document order, and answers queries by attempt number. The constructor does all the reading.
 */
#include "BlendedLearningVote.h"

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

bool succeeded(const pugi::xml_node &result)
{
    return Xml::text(result, "success").compare("true"_L1, Qt::CaseInsensitive) == 0;
}

} // namespace

BlendedLearningVote::BlendedLearningVote(const pugi::xml_node &data, const std::optional<Vote> &record)
    : VoteBase(data, record)
{
    std::optional<Attempt> running;
    for (const pugi::xml_node child : Xml::Elements(data)) {
        const std::string_view name = child.name();
        if (name == "StartFinalTest") {
            // One that was never ended does not count.
            running.emplace();
        } else if (name == "Question") {
            // A question without a start before it opens an attempt itself.
            if (!running)
                running.emplace();
            running->questions.append({Xml::text(child, "id"), succeeded(child)});
        } else if (name == "EndFinalTest" && running) {
            running->success = succeeded(child);
            // The exchange empties the running attempt, so a second end in a row adds nothing.
            m_attempts.append(*std::exchange(running, {}));
        }
    }
    // An attempt still open when the data ends is kept, with success left false.
    if (running)
        m_attempts.append(*running);
}

bool BlendedLearningVote::isAttemptCorrect(int number) const
{
    return hasAttempt(number) && m_attempts[number - 1].success;
}

bool BlendedLearningVote::isQuestionCorrect(const QString &id, int number) const
{
    if (!hasAttempt(number))
        return false;
    const QList<Question> &questions = m_attempts[number - 1].questions;
    // If an id occurs twice in an attempt, the first entry decides.
    const auto found = std::ranges::find(questions, id, &Question::id);
    return found != questions.end() && found->success;
}

bool BlendedLearningVote::isCorrect(const ElementBase &element) const
{
    // Without attempts the number is 0, which hasAttempt() refuses, so the vote is not correct.
    Q_UNUSED(element)
    return isAttemptCorrect(numAttempts());
}
