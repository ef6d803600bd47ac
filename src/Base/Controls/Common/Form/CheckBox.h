#pragma once

#include "TouchButton.h"

/// A box with a label beside it; each click ticks it or takes the tick away.
class CheckBox : public TouchButton
{
    Q_OBJECT
    /// One of several of which only one can be ticked: for a screen reader a radio button.
    OBSERVABLE(bool, singleChoice, SingleChoice, false, updateAccessible())
    QML_ELEMENT

public:
    explicit CheckBox(QQuickItem *parent = nullptr);

protected:
    QAccessible::Role accessibleRole() const override
    {
        return singleChoice() ? QAccessible::RadioButton : QAccessible::CheckBox;
    }
};
