#pragma once

#include "CommandButton.h"

/// The one main command of a row, such as next.
class CommandDefaultButton : public CommandButton
{
    Q_OBJECT
    QML_ELEMENT

public:
    using CommandButton::CommandButton;
};
