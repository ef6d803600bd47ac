#pragma once

#include "IconButton.h"

/// A learning aid in the tool bar of a question.
class ToolButton : public IconButton
{
    Q_OBJECT
    QML_ELEMENT

public:
    using IconButton::IconButton;
};
