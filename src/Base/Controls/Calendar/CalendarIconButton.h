#pragma once

#include "IconButton.h"

/// A bare icon of the calendars, such as the arrows between two months.
class CalendarIconButton : public IconButton
{
    Q_OBJECT
    QML_ELEMENT

public:
    using IconButton::IconButton;
};
