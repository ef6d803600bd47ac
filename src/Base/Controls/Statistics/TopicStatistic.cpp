/*
 * Shows how one topic's questions stand, as counts and as shares on a bar. A new topic, a change
 * of the current one and each added part lead to updateValues, which rewrites all figures
 * together. It waits until both topic and bar exist, so they may come in either order.
 */
#include "TopicStatistic.h"

#include "Accessors.h"
#include "StatusManager.h"
#include "Topic.h"
#include "WriteLabel.h"

#include <cmath>

using namespace Qt::StringLiterals;

void TopicStatistic::setTopic(const std::shared_ptr<Topic> &topic)
{
    // Cutting the old topic off first keeps it from updating this display, and setting the same
    // topic twice from connecting twice.
    if (m_topic)
        m_topic->disconnect(this);
    m_topic = topic;
    if (m_topic)
        connect(m_topic.get(), &Topic::change, this, &TopicStatistic::updateValues);
    updateValues();
}

void TopicStatistic::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    updateValues();
}

QString TopicStatistic::currentSkinState() const
{
    return status().isBrindleCheckActive() ? u"brindlecheck"_s : u"default"_s;
}

void TopicStatistic::updateValues()
{
    if (!percentageBar || !m_topic)
        return;
    writeLabel(lblCorrectCount, QString::number(m_topic->correctCount()));
    writeLabel(lblWrongCount, QString::number(m_topic->wrongCount()));
    writeLabel(lblOpenCount, QString::number(m_topic->openCount()));
    writeLabel(lblNotAnsweredCount, QString::number(m_topic->notAnsweredCount()));
    // One wrong answer among many is seen, too. Of nothing there is no share, and the bar stays empty.
    const double total = m_topic->totalCount();
    // With 299 right and 1 wrong of 300, 99.67 becomes 99 and 0.33 becomes 1.
    percentageBar->setCorrectPercentage(std::floor(m_topic->correctCount() * 100 / total));
    percentageBar->setWrongPercentage(std::ceil(m_topic->wrongCount() * 100 / total));
    percentageBar->setOpenPercentage(std::ceil(m_topic->openCount() * 100 / total));
}

#include "moc_TopicStatistic.cpp"
