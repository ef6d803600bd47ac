#pragma once

#include "NodeDataItemRenderer.h"
#include "PercentageBar.h"
#include "TopicStatistic.h"

class Topic;

/// Base of the rows of a tree of topics. Their skins choose what they show of the learning state.
class TopicItemRenderer : public NodeDataItemRenderer
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("A row is a class of its own")

public:
    using NodeDataItemRenderer::NodeDataItemRenderer;

    /// Null for a node of another kind.
    std::shared_ptr<Topic> topic() const;

protected:
    void partAdded(const SkinPartBase &part) override;
    void itemChange(ItemChange change, const ItemChangeData &value) override;
    void onDataChange() override;

    /// The shares of the flash cards.
    SkinPart<PercentageBar> percentageBar{this, "percentageBar"};
    /// The stored answers to the topic's questions.
    SkinPart<TopicStatistic> topicStatistic{this, "topicStatistic"};

private:
    void updateFlashCards();

    QMetaObject::Connection m_change;
};
