/*
 * Turns the choice of a leaf into the start of a practice. The inherited tap handling ends in
 * selectTopic(), which records the topic in the tree and hands over its questions.
 */
#include "TopicFilter.h"

#include "Accessors.h"
#include "Enum.h"
#include "PracticeStart.h"
#include "StatusManager.h"
#include "TopicTreeContainer.h"

using namespace Qt::StringLiterals;

QString TopicFilter::getItemRendererFactory(const Topic &topic) const
{
    if (topic.subTopics().isEmpty())
        return u"TopicLeafNodeItemRenderer"_s;
    return topic.parent() ? u"TopicNodeItemRenderer"_s : u"TopicRootNodeItemRenderer"_s;
}

int TopicFilter::practiceType() const
{
    return status().currentProductId() == Enum::PRODUCT_BKF ? Enum::PRACTICE_BKF_Topic : Enum::PRACTICE_Topic;
}

// As canDeselect() is false, a second tap on the chosen leaf arrives here with the same leaf and
// asks for its practice again.
void TopicFilter::selectTopic(const std::shared_ptr<Topic> &topic)
{
    topicContainer().setSelectedTopicId(topic->topicId());
    startOrReviewPractice(practiceType(), topic->topicId(), topic->questions());
}

#include "moc_TopicFilter.cpp"
