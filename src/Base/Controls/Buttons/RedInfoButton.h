#pragma once

#include "TouchButton.h"

/// Explains an error.
class RedInfoButton : public TouchButton
{
    Q_OBJECT
    QML_ELEMENT

public:
    using TouchButton::TouchButton;
};
