#pragma once

#include "IconButton.h"

/// Takes a tool into the hand, which stays marked until another one is taken.
class IconToolButton : public IconButton
{
    Q_OBJECT
    QML_ELEMENT

public:
    using IconButton::IconButton;
};
