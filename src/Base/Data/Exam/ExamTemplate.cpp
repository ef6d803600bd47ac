#include "ExamTemplate.h"

#include "Enum.h"
#include "Log4Flex.h"
#include "QuestionBase.h"
#include "RandomUtil.h"
#include "SessionData.h"
#include "Student.h"
#include "TopicTreeContainer.h"

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

constexpr int MAX_TRIES = 1000;
constexpr int SHIFT_VALUE = 20;
constexpr int QUESTION_CONSTRAINT_MAX_QUESTIONS_PER_GROUP = 1;
/// Percent of the points that choice questions bring, until and from that version of the material.
constexpr int QUESTION_CONSTRAINT_RATE = 50;
constexpr int NEW_QUESTION_CONSTRAINT_RATE = 70;
constexpr int BKF_QMV_VERSION = 6;

bool isChoice(const QuestionBase &question)
{
    return question.type() == Enum::QUESTIONTYPE_SingleChoice ||
           question.type() == Enum::QUESTIONTYPE_MultipleChoice;
}

ExamTemplate::Question takeAny(QList<ExamTemplate::Question> &questions)
{
    return questions.takeAt(RandomUtil::generator().bounded(questions.size()));
}

} // namespace

ExamTemplate::ExamTemplate(const ExamCreationConstraint &rule, int licenseClasses,
                           const QList<Question> &pool)
    : m_licenseClasses(licenseClasses), m_maxPoints(int(rule.maxPoints)), m_pool(pool)
{
    for (const ExamCreationTopicConstraint &constraint : rule.topicConstraints)
        m_topicRules.insert(constraint.topicId, {constraint});
    indexTopics(SessionData::getTopicTreeByProductId(Enum::PRODUCT_BGQ).topicTree());
}

void ExamTemplate::indexTopics(const QList<Topic *> &topics)
{
    for (Topic *topic : topics) {
        const QList<QuestionStatus> &questions = topic->questions();
        // A topic with questions of its own stands for those below it.
        if (questions.isEmpty())
            indexTopics(topic->subTopics());
        for (const QuestionStatus &question : questions)
            m_topicsByQuestion[question.id()].insert(topic);
    }
}

void ExamTemplate::complete()
{
    for (int tries = 0; currentPoints() < m_maxPoints;) {
        addNext();
        if (++tries == MAX_TRIES)
            throw CreateExamError("More than 1.000 trys to create exam!");
    }
}

void ExamTemplate::refillPool()
{
    if (!m_pool.isEmpty())
        return;
    if (Log4Flex::isDebugLogEnabled)
        Log4Flex::debug(
            u"Empty QuestionPool: Adding %1 skipped questions to the QuestionPool"_s.arg(m_skipped.size()));
    m_pool = std::exchange(m_skipped, {});
}

bool ExamTemplate::addNext()
{
    refillPool();
    if (m_pool.isEmpty())
        throw CreateExamError("No question is left for the exam!");
    const Question question = takeAny(m_pool);
    refillPool();
    if (++m_shiftCounter == SHIFT_VALUE)
        shiftQuestions();

    const auto skip = [&] {
        m_skipped.append(question);
        return false;
    };
    // What can never fit is dropped for good.
    if (m_licenseClasses != 0 && !(question->licenseClasses() & m_licenseClasses))
        return false;
    const int points = int(question->bGQPoints());
    if (currentPoints() + points > m_maxPoints)
        return skip();
    if (!isChoice(*question) && question->type() != Enum::QUESTIONTYPE_Open)
        return false;
    if (isGroupFull(*question) || share(*question) > targetShare(*question))
        return skip();
    const Topic *topic = findTopic(*question);
    const QList<TopicRule *> rules = rulesOf(topic);
    if (rules.isEmpty())
        return false;
    const bool isTooMuch = std::ranges::any_of(rules, [points](const TopicRule *rule) {
        return rule->constraint.sumPoints > 0 && rule->points + points > rule->constraint.sumPoints;
    });
    const bool isAdmitted = std::ranges::any_of(
        rules, [](const TopicRule *rule) { return !rule->constraint.restrictedByPointsOnly; });
    if (isTooMuch || !isAdmitted)
        return skip();

    m_questions.append(question);
    count(*question, 1);
    if (currentPoints() == m_maxPoints && share(*question) != targetShare(*question))
        shiftQuestions();
    return true;
}

bool ExamTemplate::isGroupFull(const QuestionBase &question) const
{
    const qint64 group = question.questionGroupId();
    return group != 0 && std::ranges::count(m_questions, group, &QuestionBase::questionGroupId) >
                             QUESTION_CONSTRAINT_MAX_QUESTIONS_PER_GROUP;
}

int ExamTemplate::share(const QuestionBase &question) const
{
    const int own = isChoice(question) ? m_choicePoints : m_openPoints;
    return currentPoints() == 0 ? 0 : own * 100 / currentPoints();
}

int ExamTemplate::targetShare(const QuestionBase &question) const
{
    const int choice = SessionData::student().nvqmv() >= BKF_QMV_VERSION ? NEW_QUESTION_CONSTRAINT_RATE
                                                                         : QUESTION_CONSTRAINT_RATE;
    return isChoice(question) ? choice : 100 - choice;
}

Topic *ExamTemplate::findTopic(const QuestionBase &question) const
{
    const QSet<Topic *> topics = m_topicsByQuestion.value(question.questionId());
    if (topics.size() == 1)
        return *topics.begin();
    Log4Flex::warn((topics.isEmpty() ? u"Question %1  is not included in any bGQ-Topics!"_s
                                     : u"Question %1 is included in more than one bGQ-Topic!"_s)
                       .arg(question.questionId()));
    return nullptr;
}

QList<ExamTemplate::TopicRule *> ExamTemplate::rulesOf(const Topic *topic)
{
    QList<TopicRule *> rules;
    for (; topic; topic = topic->parent()) {
        const auto rule = m_topicRules.find(topic->topicId());
        if (rule != m_topicRules.end())
            rules.append(&*rule);
    }
    return rules;
}

void ExamTemplate::count(const QuestionBase &question, int sign)
{
    const int points = sign * int(question.bGQPoints());
    (isChoice(question) ? m_choicePoints : m_openPoints) += points;
    for (TopicRule *rule : rulesOf(findTopic(question)))
        rule->points += points;
}

/// Exchanges a few questions, so that the draw does not get stuck.
void ExamTemplate::shiftQuestions()
{
    if (Log4Flex::isDebugLogEnabled)
        Log4Flex::debug(u"Start shifting questions after %1 attempts: %2 questions in pool, %3 questions "
                        "skipped, %4 questions in list"_s.arg(SHIFT_VALUE)
                            .arg(m_pool.size())
                            .arg(m_skipped.size())
                            .arg(m_questions.size()));
    for (int i = 0; i < 3 && !m_skipped.isEmpty(); ++i)
        m_pool.append(takeAny(m_skipped));
    if (!m_questions.isEmpty()) {
        m_skipped.append(takeAny(m_questions));
        count(*m_skipped.last(), -1);
    }
    m_shiftCounter = 0;
}
