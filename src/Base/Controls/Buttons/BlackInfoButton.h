#pragma once

#include "TouchButton.h"

/// Explains a result where the theme's colours do not fit.
class BlackInfoButton : public TouchButton
{
    Q_OBJECT
    QML_ELEMENT

public:
    using TouchButton::TouchButton;
};
