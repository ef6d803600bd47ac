#pragma once

#include "TouchButton.h"

/// Opens the learning progress from a tile.
class DashboardButton : public TouchButton
{
    Q_OBJECT
    /// The past exams come first.
    OBSERVABLE(bool, showExamMenuFirst, ShowExamMenuFirst, false)
    QML_ELEMENT

public:
    using TouchButton::TouchButton;
};
