#pragma once

#include <QHash>

#include "DelayedActionCollector.h"
#include "INodeData.h"
#include "QuestionStatus.h"

class PracticeData;
class TopicTreeContainer;

/// A node of a topic tree: its subtopics, the stored answers to its questions, and what they add up to.
///
/// A topic with subtopics counts only what they count.
class Topic : public DelayedActionCollector, public INodeData
{
public:
    Topic(int topicId, int level, Topic *parent, TopicTreeContainer *container);

    int topicId() const { return m_topicId; }
    QString text() const override;
    /// -1 for a topic at the top.
    int level() const override { return m_level; }
    Topic *parent() const override { return m_parent; }
    bool selected() const override { return m_selected; }
    /// Selecting a topic selects those above it as well.
    void setSelected(bool selected) override;

    const QList<Topic *> &subTopics() const { return m_subTopics; }
    void addQuestion(const QuestionStatus &question);
    /// Null when the topic itself does not list the question.
    const QuestionStatus *getQuestion(int questionId) const;
    /// The topic's own questions, without those that the catalogue no longer holds.
    const QList<QuestionStatus> &questions() const;
    /// The questions of all subtopics, or the own ones where there are none.
    QList<QuestionStatus> allQuestions() const;

    // From the stored answers
    int correctCount() const { return values().answers.correct; }
    int wrongCount() const { return values().answers.wrong; }
    int openCount() const { return values().answers.open; }
    int notAnsweredCount() const { return values().answers.notAnswered; }
    int totalCount() const;

    // From the flash cards. The shares add up to 100; of nothing they are NaN.
    int correctFlashCardCount() const { return values().correctFlashCards; }
    int openFlashCardCount() const { return values().openFlashCards; }
    int wrongOrUnansweredFlashCardCount() const { return values().otherFlashCards; }
    double correctFlashCardPercentage() const;
    double openFlashCardPercentage() const;
    double wrongOrUnansweredFlashCardPercentage() const;

    /// Counts anew at the next read, subtopics included.
    void resetValues();
    void validateQuestionList() const;
    void applyPracticeData(const PracticeData &data);

    struct Answers
    {
        int correct = 0;
        int wrong = 0;
        int open = 0;
        int notAnswered = 0;
        Answers &operator+=(const Answers &other);
    };

private:
    struct Values
    {
        bool valid = false;
        Answers answers;
        int correctFlashCards = 0;
        int openFlashCards = 0;
        int otherFlashCards = 0;
    };
    const Values &values() const;
    double flashCardPercentage(int count) const;

    int m_topicId;
    int m_level;
    Topic *m_parent;
    TopicTreeContainer *m_container;
    QList<Topic *> m_subTopics;
    mutable QList<QuestionStatus> m_questions;
    mutable QHash<int, qsizetype> m_questionMap;
    bool m_selected = false;
    mutable Values m_values;
};
