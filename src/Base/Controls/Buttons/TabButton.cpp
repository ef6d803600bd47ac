#include "TabButton.h"

void TabButton::describe(QObject &accessible) const
{
    PushButton::describe(accessible);
    accessible.setProperty("selectable", true);
    accessible.setProperty("selected", selected());
}

#include "moc_TabButton.cpp"
