#pragma once

#include "IconButton.h"

/// A command in the header of a phone's screen.
class HeaderButton : public IconButton
{
    Q_OBJECT
    QML_ELEMENT

public:
    using IconButton::IconButton;
};
