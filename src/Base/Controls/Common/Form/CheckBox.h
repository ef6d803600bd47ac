#pragma once

#include "TouchButton.h"

/// A box with a label beside it; each click ticks it or takes the tick away.
class CheckBox : public TouchButton
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit CheckBox(QQuickItem *parent = nullptr);

protected:
    QAccessible::Role accessibleRole() const override { return QAccessible::CheckBox; }
};
