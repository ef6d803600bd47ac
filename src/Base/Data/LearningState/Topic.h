#pragma once

#include <optional>

#include "AnswerCounts.h"
#include "DelayedActionCollector.h"
#include "INodeData.h"
#include "QuestionStatusList.h"

class TopicTreeContainer;

/// A node of a topic tree: its subtopics, the stored answers to its questions, and what they add up to.
///
/// A topic with subtopics counts only what they count.
class Topic : public DelayedActionCollector, public INodeData
{
    Q_OBJECT

public:
    /// The topic joins its parent, or stands at the top without one.
    Topic(qint64 topicId, Topic *parent, TopicTreeContainer *container);

    qint64 topicId() const { return m_topicId; }
    QString text() const override;
    /// -1 for a topic at the top.
    int level() const override { return m_parent ? m_parent->level() + 1 : -1; }
    Topic *parent() const override { return m_parent; }
    bool selected() const override { return m_selected; }
    /// Selecting a topic selects those above it as well.
    void setSelected(bool selected) override;

    const QList<Topic *> &subTopics() const { return m_subTopics; }
    void addQuestion(const QuestionStatus &question) { m_questions.append(question); }
    /// Null when the topic itself does not list the question.
    const QuestionStatus *getQuestion(qint64 questionId) const { return m_questions.get(questionId); }
    /// The topic's own questions, without those that the catalogue no longer holds.
    const QList<QuestionStatus> &questions() const;
    /// The questions of all subtopics, or the own ones where there are none.
    QList<QuestionStatus> allQuestions() const;

    /// Of which questions the counts are: each trainer has its own.
    enum class Kind { All, Choice, Open };

    // From the stored answers
    int correctCount() const { return values().answers.correct; }
    int wrongCount() const { return values().answers.wrong; }
    int openCount() const { return values().answers.open; }
    int notAnsweredCount() const { return values().answers.unanswered; }
    int totalCount() const { return values().answers.total(); }

    // From the flash cards: the latest answers, wherever they were given. Shares of nothing are NaN.
    int correctFlashCardCount() const { return values().flashCards.correct; }
    int openFlashCardCount() const { return values().flashCards.open; }
    int wrongFlashCardCount() const { return values().flashCards.wrong; }
    double correctFlashCardPercentage() const
    {
        return values().flashCards.percentage(&AnswerCounts::correct);
    }
    double openFlashCardPercentage() const { return values().flashCards.percentage(&AnswerCounts::open); }
    /// Rounded up: one wrong answer among many is seen, too.
    double wrongFlashCardPercentage() const;

    /// Counts anew at the next read, subtopics included.
    void resetValues();
    void applyPracticeData(const PracticeData &data);

private:
    struct Values
    {
        Kind kind;
        AnswerCounts answers;
        AnswerCounts flashCards;
    };
    const Values &values() const;
    void count(const QuestionStatus &status, Values &values) const;

    qint64 m_topicId;
    Topic *m_parent;
    TopicTreeContainer *m_container;
    QList<Topic *> m_subTopics;
    mutable QuestionStatusList m_questions;
    bool m_selected = false;
    /// None while they have to be counted.
    mutable std::optional<Values> m_values;
};
