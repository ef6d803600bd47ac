/*
 * Keeps the student's ticks as one bit mask and judges it against the mask in the catalogue's XML.
 * preparePractice empties the mask and the display order; a stored record can then refill both.
 * The display order does not alter the mask, so judging ignores shuffling.
 */
#include "MCQuestionVariant.h"

#include <algorithm>
#include <bit>
#include <numeric>

#include "ConfigContainer.h"
#include "Enum.h"
#include "IPracticeDataVariant.h"
#include "RandomUtil.h"
#include "SessionData.h"

void MCQuestionVariant::preparePractice(IQuestionContainer *container)
{
    QuestionVariantBase::preparePractice(container);
    m_givenAnswer = 0;
    m_sortArray.clear();
}

void MCQuestionVariant::applyPracticeDataVariant(const IPracticeDataVariant &data)
{
    QuestionVariantBase::applyPracticeDataVariant(data);
    restore(data.isAnswered() ? data.multipleChoiceAnswer() : qQNaN(), data.multipleChoiceSortArray());
}

void MCQuestionVariant::restore(double answer, const QList<int> &order)
{
    // NaN, passed for an unanswered record, fails both comparisons and leaves the mask alone; 31
    // is all five bits.
    if (answer >= 0 && answer < 32)
        m_givenAnswer = int(answer);
    // The question may have changed since the answer was stored: every answer must be shown once.
    if (!order.isEmpty() && std::ranges::is_permutation(order, naturalOrder()))
        m_sortArray = order;
}

bool MCQuestionVariant::isCorrect(const IPracticeDataVariant &answer) const
{
    return answer.multipleChoiceAnswer() == correctAnswer();
}

int MCQuestionVariant::correctAnswer() const
{
    return Xml::integer(element(), "MultipleChoiceAnswers");
}

void MCQuestionVariant::saveAnswer(bool answer1, bool answer2, bool answer3, bool answer4, bool answer5)
{
    const int mask = answer1 | answer2 << 1 | answer3 << 2 | answer4 << 3 | answer5 << 4;
    // Drops ticks beyond the existing answers: with three answers the limit is 7, so 9 becomes 1.
    m_givenAnswer = mask & ((1 << answerCount()) - 1);
    announceAnswer();
}

void MCQuestionVariant::answerCorrect()
{
    if (answered())
        return;
    m_givenAnswer = correctAnswer();
    announceAnswer();
}

void MCQuestionVariant::answerWrong()
{
    if (answered())
        return;
    const int right = correctAnswer();
    // Differs from the right mask in each case: 7 gives 1, 3 gives 2, 5 gives 3.
    m_givenAnswer = right == 7 ? 1 : right == 3 ? 2 : 3;
    announceAnswer();
}

QList<int> MCQuestionVariant::naturalOrder() const
{
    QList<int> order(answerCount());
    std::iota(order.begin(), order.end(), 0);
    return order;
}

QList<int> MCQuestionVariant::sortArray()
{
    // Filled once and then kept, so repeated calls agree until the next preparePractice.
    if (m_sortArray.isEmpty()) {
        m_sortArray = naturalOrder();
        if (SessionData::config().answerShuffle)
            std::ranges::shuffle(m_sortArray, RandomUtil::generator());
    }
    return m_sortArray;
}

int MCQuestionVariant::wrongValue(int givenAnswer) const
{
    const unsigned shown = (1u << answerCount()) - 1;
    // XOR leaves the differing bits: 5 given for 6 leaves 3, two mistakes.
    return std::popcount(unsigned(givenAnswer ^ correctAnswer()) & shown);
}

double MCQuestionVariant::choicePoints(int givenAnswer) const
{
    if (givenAnswer == 0)
        return 0;
    const double maximum = question()->wrongValue();
    if (givenAnswer == correctAnswer())
        return maximum;
    // With maximum 2 and right mask 3, ticking 1 earns one point; 5 earns none, having two ticks.
    const bool partlyRight =
        (givenAnswer & correctAnswer()) && std::popcount(unsigned(givenAnswer)) < maximum;
    return question()->type() == Enum::QUESTIONTYPE_MultipleChoice && partlyRight ? 1 : 0;
}

#include "moc_MCQuestionVariant.cpp"
