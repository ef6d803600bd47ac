#pragma once

#include "IconButton.h"

/// Leads to one of several pages of a screen.
class TabButton : public IconButton
{
    Q_OBJECT
    QML_ELEMENT

public:
    using IconButton::IconButton;

protected:
    QAccessible::Role accessibleRole() const override { return QAccessible::PageTab; }
};
