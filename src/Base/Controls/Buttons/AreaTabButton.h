#pragma once

#include "TouchButton.h"

/// One of a row of tabs, in the colours of an area of the app. The screen selects it.
class AreaTabButton : public TouchButton
{
    Q_OBJECT
    /// As `Theme.color` names it, such as "mainArea"; empty for the colours of the whole app.
    OBSERVABLE(QString, area, Area, {})
    /// How thick the line of the chosen tab is.
    OBSERVABLE(double, borderWeight, BorderWeight, 8)
    OBSERVABLE(double, padding, Padding, 5)
    OBSERVABLE(int, maxDisplayedLines, MaxDisplayedLines, 1)
    /// The size from which the label shrinks.
    OBSERVABLE(double, labelFontsize, LabelFontsize, 24)
    QML_ELEMENT

public:
    using TouchButton::TouchButton;

protected:
    QAccessible::Role accessibleRole() const override { return QAccessible::PageTab; }
};
