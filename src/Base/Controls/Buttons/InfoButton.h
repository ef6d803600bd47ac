#pragma once

#include "TouchButton.h"

/// Opens an explanation of what stands beside it.
class InfoButton : public TouchButton
{
    Q_OBJECT
    QML_ELEMENT

public:
    using TouchButton::TouchButton;

    bool canBegin() const override { return false; }
};
