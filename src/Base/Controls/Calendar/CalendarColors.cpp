#include "CalendarColors.h"

#include "ConfigContainer.h"
#include "SessionData.h"

CalendarColors::CalendarColors(QObject *parent) : QObject(parent)
{
    connect(&styles(), &CalendarStyleConfig::change, this, &CalendarColors::changed);
}

QColor CalendarColors::shaded() const
{
    return SessionData::config().mobile ? styles().alternateMobileBackgroundFill()
                                        : styles().alternateBackgroundFill();
}

QColor CalendarColors::divider() const
{
    return SessionData::config().mobile ? styles().dividerMobileFill() : styles().dividerFill();
}

#include "moc_CalendarColors.cpp"
