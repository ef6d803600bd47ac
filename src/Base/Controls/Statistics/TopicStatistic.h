#pragma once

#include "PercentageBar.h"
#include "SkinnedComponent.h"

class Topic;

/// How the questions of one topic are answered: as counts and as a bar.
class TopicStatistic : public SkinnedComponent
{
    Q_OBJECT
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

    std::shared_ptr<Topic> topic() const { return m_topic; }
    /// Without a topic the figures stay.
    void setTopic(const std::shared_ptr<Topic> &topic);

protected:
    void partAdded(const SkinPartBase &part) override;
    QString currentSkinState() const override;

    SkinPart<QQuickItem> lblCorrectCount{this, "lblCorrectCount"};
    SkinPart<QQuickItem> lblWrongCount{this, "lblWrongCount"};
    SkinPart<QQuickItem> lblOpenCount{this, "lblOpenCount"};
    SkinPart<QQuickItem> lblNotAnsweredCount{this, "lblNotAnsweredCount"};
    SkinPart<PercentageBar> percentageBar{this, "percentageBar", SkinPartBase::Required};

private:
    void updateValues();

    std::shared_ptr<Topic> m_topic;
};
