#pragma once

#include "TouchButton.h"

/// Leads on from inside a tile.
class TileButton : public TouchButton
{
    Q_OBJECT
    QML_ELEMENT

public:
    using TouchButton::TouchButton;
};
