#pragma once

#include <memory>

#include "Topic.h"

/// A tree of topics of one product, with its names in every loaded language and the student's selection.
class TopicTreeContainer : public DelayedActionCollector
{
public:
    explicit TopicTreeContainer(int productId, QObject *parent = nullptr);

    int productId() const { return m_productId; }
    /// An Enum::TREETYPE_ value; null while no tree is loaded.
    QString topicType() const { return m_topicType; }
    bool isLoaded() const;
    bool isTextLoaded() const { return m_textsLoaded; }

    /// Replaces every topic. Those of the previous load live on while anyone holds one.
    void loadTopicTreeFromXML(const pugi::xml_node &element);
    /// Takes the names of one language; those of the others stay.
    void loadTopicTextsFromXML(const pugi::xml_node &element);
    /// Forgets the tree; the names stay.
    void cleanup();
    void cleanupTexts();

    /// The topics at the top.
    const QList<Topic *> &topicTree() const { return m_topicTree; }
    /// Null when the tree does not hold it. Holding the topic keeps its whole tree alive.
    std::shared_ptr<Topic> getTopic(int topicId) const;
    /// The first selected topic without subtopics.
    std::shared_ptr<Topic> getSelectedLeafNode() const;
    QString getTopicText(int topicId) const;

    /// The topic chosen for practice, also across a reload; 0 when there is none.
    int selectedTopicId() const { return m_selectedTopicId; }
    void setSelectedTopicId(int topicId) { m_selectedTopicId = topicId; }
    void clearSelection();

    /// Folds a finished run into the stored answers.
    void applyPracticeData(const PracticeData &data);

    int correctCount() const { return totals().correct; }
    int wrongCount() const { return totals().wrong; }
    int openCount() const { return totals().open; }
    int notAnsweredCount() const { return totals().notAnswered; }
    int totalCount() const { return answeredCount() + notAnsweredCount(); }
    int answeredCount() const { return correctCount() + wrongCount() + openCount(); }
    void updateValues() const;

signals:
    /// A new tree replaced all stored answers, runs folded in before included.
    void loaded();

protected:
    void calculate() override;

private:
    const Topic::Answers &totals() const;

    int m_productId;
    QString m_topicType;
    /// Owns the topics of the tree.
    std::shared_ptr<QObject> m_tree;
    QList<Topic *> m_topicTree;
    QHash<int, Topic *> m_topicMap;
    bool m_textsLoaded = false;
    QHash<QString, QHash<int, QString>> m_topicTexts;
    int m_selectedTopicId = 0;
    mutable bool m_totalsValid = false;
    mutable Topic::Answers m_totals;
};
