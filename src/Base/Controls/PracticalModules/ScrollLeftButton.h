#pragma once

#include "TouchButton.h"

/// Shows what comes before: an arrow without a text.
class ScrollLeftButton : public TouchButton
{
    Q_OBJECT
    QML_ELEMENT

public:
    using TouchButton::TouchButton;
};
