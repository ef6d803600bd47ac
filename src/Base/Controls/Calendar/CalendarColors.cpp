/*
 * Passes on the style config's change signal as its own, and picks between the mobile and the
 * other fill for shaded areas and dividers.
 */
#include "CalendarColors.h"

#include "Accessors.h"
#include "ConfigContainer.h"

CalendarColors::CalendarColors(QObject *parent) : QObject(parent)
{
    connect(&styles(), &CalendarStyleConfig::change, this, &CalendarColors::changed);
}

QColor CalendarColors::shaded() const
{
    return config().mobile ? styles().alternateMobileBackgroundFill() : styles().alternateBackgroundFill();
}

QColor CalendarColors::divider() const
{
    return config().mobile ? styles().dividerMobileFill() : styles().dividerFill();
}

#include "moc_CalendarColors.cpp"
