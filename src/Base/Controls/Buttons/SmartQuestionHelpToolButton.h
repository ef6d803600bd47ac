#pragma once

#include "IconButton.h"

/// Takes a tool of the question help on phones.
class SmartQuestionHelpToolButton : public IconButton
{
    Q_OBJECT
    QML_ELEMENT

public:
    using IconButton::IconButton;
};
