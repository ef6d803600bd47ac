#include "QuestionSelector.h"

#include "Enum.h"
#include "FlashCard.h"
#include "IQuestionVariant.h"
#include "QuestionBase.h"
#include "RandomUtil.h"
#include "SessionData.h"

#include <algorithm>
#include <cmath>
#include <functional>

QuestionSelector::QuestionSelector(const QList<Question> &candidates, QSet<qint64> &usedQuestions)
    : m_usedQuestions(usedQuestions)
{
    const FlashCard &flashCard = SessionData::getFlashCardByProductId(Enum::PRODUCT_TARNWICK);
    double sum = 0;
    for (const Question &question : candidates) {
        const auto record = flashCard.getQuestion(question->questionId());
        if (record && record->isUsedInExamSimulation())
            m_ranked.append({question, sum += weight(*record)});
        else
            m_notExamined.append(question);
    }
}

double QuestionSelector::weight(const FlashCardQuestion &record)
{
    if (record.wrong() == 0)
        return 1;
    const double weight =
        record.correct() > 0 ? 2.0 * record.wrong() / record.correct() : 90.0 + record.wrong();
    return std::clamp(weight, 1.0, 100.0);
}

bool QuestionSelector::isEligible(const QuestionBase &question, int minimumAnswerCount) const
{
    return question.defaultVariant()->answerCount() >= minimumAnswerCount &&
           !m_usedQuestions.contains(question.questionId());
}

QuestionSelector::Question QuestionSelector::select(int minimumAnswerCount)
{
    // From a random start once round the list
    const auto choose = [&](const auto &list, qsizetype start, const auto &questionOf) -> Question {
        for (qsizetype i = 0; i < list.size(); ++i) {
            const Question &question = std::invoke(questionOf, list.at((start + i) % list.size()));
            if (isEligible(*question, minimumAnswerCount)) {
                m_usedQuestions.insert(question->questionId());
                return question;
            }
        }
        return nullptr;
    };

    QRandomGenerator &random = RandomUtil::generator();
    if (!m_notExamined.isEmpty()) {
        const Question question =
            choose(m_notExamined, random.bounded(m_notExamined.size()), std::identity());
        if (question)
            return question;
    }
    if (m_ranked.isEmpty())
        return nullptr;
    const double drawn = std::floor(random.generateDouble() * (m_ranked.last().rank + 1));
    const auto start = std::ranges::lower_bound(m_ranked, drawn, {}, &QuestionRank::rank);
    return choose(m_ranked, std::min(start - m_ranked.begin(), m_ranked.size() - 1), &QuestionRank::question);
}
