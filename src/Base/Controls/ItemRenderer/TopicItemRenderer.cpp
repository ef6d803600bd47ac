/*
 * Feeds the optional skin parts of a topic row from its data. Part and data may arrive in either
 * order, so both partAdded() and onDataChange() fill the parts; the percentages are also refreshed
 * when the topic changes or the row becomes visible.
 */
#include "TopicItemRenderer.h"

#include "Topic.h"

std::shared_ptr<Topic> TopicItemRenderer::topic() const
{
    return std::dynamic_pointer_cast<Topic>(data().value<std::shared_ptr<INodeData>>());
}

void TopicItemRenderer::partAdded(const SkinPartBase &part)
{
    NodeDataItemRenderer::partAdded(part);
    if (part == topicStatistic)
        topicStatistic->setTopic(topic());
    else if (part == percentageBar)
        updateFlashCards();
}

void TopicItemRenderer::onDataChange()
{
    NodeDataItemRenderer::onDataChange();
    // The row may be given another topic, and the old one must no longer update it.
    disconnect(m_change);
    const std::shared_ptr<Topic> topic = this->topic();
    if (topicStatistic)
        topicStatistic->setTopic(topic);
    if (topic)
        m_change = connect(topic.get(), &Topic::change, this, &TopicItemRenderer::updateFlashCards);
    updateFlashCards();
}

void TopicItemRenderer::itemChange(ItemChange change, const ItemChangeData &value)
{
    NodeDataItemRenderer::itemChange(change, value);
    if (change == ItemVisibleHasChanged && value.boolValue)
        updateFlashCards();
}

void TopicItemRenderer::updateFlashCards()
{
    // Each answer changes topics, and the list may be kept out of sight.
    const std::shared_ptr<Topic> topic = isVisible() ? this->topic() : nullptr;
    // A hidden row skips the work here and catches up in itemChange() once it is shown.
    if (!percentageBar || !topic)
        return;
    percentageBar->setCorrectPercentage(topic->correctFlashCardPercentage());
    percentageBar->setOpenPercentage(topic->openFlashCardPercentage());
    percentageBar->setWrongPercentage(topic->wrongFlashCardPercentage());
}

#include "moc_TopicItemRenderer.cpp"
