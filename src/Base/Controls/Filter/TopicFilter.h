#pragma once

#include "FlashCardFilter.h"

/// The tree of topics on the screen that practises by topic. To choose one starts its practice.
class TopicFilter : public FlashCardFilter
{
    Q_OBJECT
    QML_ELEMENT

public:
    using FlashCardFilter::FlashCardFilter;

protected:
    QString getItemRendererFactory(const Topic &topic) const override;
    bool canDeselect() const override { return false; }
    void selectTopic(const std::shared_ptr<Topic> &topic) override;

    /// The kind of practice that a topic starts.
    virtual int practiceType() const;
};
