/*
 * Reads from the theme the border colour that new buttons start with.
 */
#include "CustomIconButton.h"

#include "Theme.h"

QColor CustomIconButton::themeBorderColor()
{
    return Theme::instance().color(QStringLiteral("buttonBorderColor"));
}

#include "moc_CustomIconButton.cpp"
