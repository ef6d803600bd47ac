#pragma once

#include "IconButton.h"

/// An entry of the app's menu, or a tab that looks like one.
class ApplicationMenuButton : public IconButton
{
    Q_OBJECT
    /// How far below the label a skin draws the marker of the selected entry.
    OBSERVABLE(double, selectionDistance, SelectionDistance, 8)
    /// What the label leaves free at its end, for a button that the menu has there.
    OBSERVABLE(double, endRoom, EndRoom, 0)
    QML_ELEMENT

public:
    using IconButton::IconButton;
};
