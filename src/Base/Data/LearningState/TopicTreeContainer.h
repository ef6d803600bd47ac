#pragma once

#include <QMap>

#include <memory>

#include "DelayedActionCollector.h"
#include "Topic.h"

/// A tree of topics of one product, with its names in every loaded language and the student's selection.
class TopicTreeContainer : public DelayedActionCollector
{
    Q_OBJECT

public:
    explicit TopicTreeContainer(int productId, QObject *parent = nullptr);

    int productId() const { return m_productId; }
    bool isLoaded() const;
    bool isTextLoaded() const { return !m_topicTexts.isEmpty(); }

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
    std::shared_ptr<Topic> getTopic(double topicId) const;
    /// The first selected topic without subtopics.
    std::shared_ptr<Topic> getSelectedLeafNode() const;
    QString getTopicText(qint64 topicId) const;

    /// The topic chosen for practice, which stays chosen across a reload; NaN when there is none.
    double selectedTopicId() const { return m_selectedTopicId; }
    void setSelectedTopicId(double topicId) { m_selectedTopicId = topicId; }
    void clearSelection();

    /// Folds a finished run into the stored answers.
    void applyPracticeData(const PracticeData &data);

    int correctCount() const { return sum(&Topic::correctCount); }
    int wrongCount() const { return sum(&Topic::wrongCount); }
    int openCount() const { return sum(&Topic::openCount); }
    int notAnsweredCount() const { return sum(&Topic::notAnsweredCount); }
    int totalCount() const { return sum(&Topic::totalCount); }
    int answeredCount() const { return correctCount() + wrongCount() + openCount(); }

signals:
    /// A new tree replaced all stored answers, runs folded in before included.
    void loaded();

private:
    void createTopics(const pugi::xml_node &element, Topic *parent);
    int sum(int (Topic::*count)() const) const;

    int m_productId;
    /// An Enum::TREETYPE_ value; null while no tree is loaded.
    QString m_topicType;
    /// Owns the topics.
    std::shared_ptr<QObject> m_tree;
    QList<Topic *> m_topicTree;
    /// By the number that the id is, as practice runs name it.
    QHash<double, Topic *> m_topicMap;
    QMap<QString, QHash<qint64, QString>> m_topicTexts;
    double m_selectedTopicId = qQNaN();
};
