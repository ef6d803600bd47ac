#pragma once

#include "IconButton.h"

/// A small action beside a form: an icon with its label below.
class ToolBarButton : public IconButton
{
    Q_OBJECT
    QML_ELEMENT

public:
    using IconButton::IconButton;
};
