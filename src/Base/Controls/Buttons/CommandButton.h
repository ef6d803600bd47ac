#pragma once

#include "IconButton.h"

/// A command of a row that a screen offers below its content: back, mark, play.
class CommandButton : public IconButton
{
    Q_OBJECT
    QML_ELEMENT

public:
    using IconButton::IconButton;
};
