#pragma once

#include "TouchButton.h"

/// Shows what comes next: an arrow without a text.
class ScrollRightButton : public TouchButton
{
    Q_OBJECT
    /// Going on is what the student most likely wants now.
    OBSERVABLE(bool, isMainAction, IsMainAction, false)
    QML_ELEMENT

public:
    using TouchButton::TouchButton;
};
