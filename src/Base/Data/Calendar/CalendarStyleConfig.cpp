#include "CalendarStyleConfig.h"

CalendarStyleConfig &CalendarStyleConfig::instance()
{
    // Never deleted: screens may ask for it until the very end.
    static auto *const styles = new CalendarStyleConfig;
    return *styles;
}

void CalendarStyleConfig::Color::set(quint32 value)
{
    if (std::exchange(m_value, value) != value)
        m_owner->enqueueDelayedChangeEvent();
}

#include "moc_CalendarStyleConfig.cpp"
