#pragma once

#include "TouchButton.h"

/// Explains a result, on the result's coloured ground.
class DarkInfoButton : public TouchButton
{
    Q_OBJECT
    QML_ELEMENT

public:
    using TouchButton::TouchButton;
};
