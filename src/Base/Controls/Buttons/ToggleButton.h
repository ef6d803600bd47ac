#pragma once

#include "IconButton.h"

/// A switch: each click turns it on or off. Its label stands beside it.
class ToggleButton : public IconButton
{
    Q_OBJECT
    QML_ELEMENT

public:
    using IconButton::IconButton;

protected:
    void onMouseClick() override;
    /// What a click does to the selection.
    virtual void onClick();
    QAccessible::Role accessibleRole() const override { return QAccessible::CheckBox; }
    void describe(QObject &accessible) const override;
};
