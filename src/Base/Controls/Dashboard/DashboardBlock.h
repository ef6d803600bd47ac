#pragma once

#include "SkinnedComponent.h"

/// A part of the learning progress. It follows the data while it is in sight; the sheet is kept when it
/// closes, and practising must not become slower by it.
class DashboardBlock : public SkinnedComponent
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("A block is a class of its own")

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    /// Shows what the data say now. Runs each time the block comes into sight, and when the data change then.
    virtual void refresh() = 0;
    void refreshInSight();

    void enterScreen() override;
    void itemChange(ItemChange change, const ItemChangeData &value) override;

    /// Explains something in a message.
    static void explain(const QString &key);
};
