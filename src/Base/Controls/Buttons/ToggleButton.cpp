/*
 * Flips the selection in an overridable step after the base class's click, and reports itself as
 * checkable.
 */
#include "ToggleButton.h"

void ToggleButton::onMouseClick()
{
    IconButton::onMouseClick();
    onClick();
}

void ToggleButton::onClick()
{
    setSelected(!selected());
}

void ToggleButton::describe(QObject &accessible) const
{
    IconButton::describe(accessible);
    accessible.setProperty("checkable", true);
}

#include "moc_ToggleButton.cpp"
