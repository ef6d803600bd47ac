#pragma once

#include <QHash>
#include <QList>
#include <QSet>

#include <memory>
#include <stdexcept>

#include "BGQExamSimulationContainer.h"

class QuestionBase;
class Topic;

/// The questions that were drawn do not make an exam. Another draw may.
class CreateExamError : public std::runtime_error
{
public:
    using std::runtime_error::runtime_error;
};

/// Draws the questions of one professional-driver exam: as many points as the rule asks for, in the right
/// shares of choice and open questions, within the limits of groups and topics.
class ExamTemplate
{
public:
    using Question = std::shared_ptr<QuestionBase>;

    /// With a class mask of 0 questions of every class may be drawn.
    ExamTemplate(const ExamCreationConstraint &rule, int licenseClasses, const QList<Question> &pool);

    /// Draws until the exam is complete. Throws CreateExamError when that takes too long.
    void complete();
    /// Draws one question; false when it does not fit.
    bool addNext();

    int maxPoints() const { return m_maxPoints; }
    int currentPoints() const { return m_choicePoints + m_openPoints; }
    const QList<Question> &questions() const { return m_questions; }

private:
    /// A topic's limit, and the points that count against it.
    struct TopicRule
    {
        ExamCreationTopicConstraint constraint;
        int points = 0;
    };

    void indexTopics(const QList<Topic *> &topics);
    void refillPool();
    /// The only topic that lists the question; null when there is none or more than one.
    Topic *findTopic(const QuestionBase &question) const;
    /// The limits that hold for questions of the topic, the innermost first.
    QList<TopicRule *> rulesOf(const Topic *topic);
    bool isGroupFull(const QuestionBase &question) const;
    /// Percent of the points that questions answered like this one have so far.
    int share(const QuestionBase &question) const;
    int targetShare(const QuestionBase &question) const;
    /// Counts the question's points, or with -1 takes them back.
    void count(const QuestionBase &question, int sign);
    void shiftQuestions();

    int m_licenseClasses;
    int m_maxPoints;
    QList<Question> m_pool;
    /// Did not fit when they were drawn, but may do so later.
    QList<Question> m_skipped;
    QList<Question> m_questions;
    int m_choicePoints = 0;
    int m_openPoints = 0;
    QHash<qint64, TopicRule> m_topicRules;
    QHash<qint64, QSet<Topic *>> m_topicsByQuestion;
    int m_shiftCounter = 0;
};
