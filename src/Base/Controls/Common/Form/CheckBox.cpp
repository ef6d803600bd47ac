#include "CheckBox.h"

CheckBox::CheckBox(QQuickItem *parent) : TouchButton(parent)
{
    setToggle(true);
}

#include "moc_CheckBox.cpp"
