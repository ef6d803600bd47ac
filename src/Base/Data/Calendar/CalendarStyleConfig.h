#pragma once

#include "DelayedActionCollector.h"

/// The colours of the calendars, as 0xRRGGBB. A layout may set others when it becomes current.
class CalendarStyleConfig : public DelayedActionCollector
{
    Q_OBJECT

public:
    static CalendarStyleConfig &instance();

    /// One colour; it is read like a plain member.
    class Color
    {
    public:
        Color(CalendarStyleConfig *owner, quint32 value) : m_owner(owner), m_value(value) {}
        Color(const Color &) = delete;
        Color &operator=(const Color &) = delete;
        operator quint32() const { return m_value; }
        quint32 operator()() const { return m_value; }
        void set(quint32 value);

    private:
        CalendarStyleConfig *m_owner;
        quint32 m_value;
    };

    // Appointments
    Color confirmedColor{this, 0x76CB00};
    Color requestedColor{this, 0xFEC400};
    Color cancelledColor{this, 0xCB2829};
    Color requestedEventFontColor{this, 0xF0910C};
    Color confirmedEventFontColor{this, 0x218CD9};
    Color availableEventFontColor{this, 0x77CC00};

    // Days
    Color headerFontColor{this, 0x474747};
    Color holidayFontColor{this, 0xCC2929};
    Color currentDayFontColor{this, 0x183E7A};
    Color selectedFontColor{this, 0xFFFFFF};
    /// Of the months before and after.
    Color defaultFontColor{this, 0x9C9C9C};

    Color activeBackgroundFill{this, 0xFFFFFF};
    /// Where no lesson can be requested. Devices with a touch screen have their own.
    Color alternateBackgroundFill{this, 0xAFAFAF};
    Color alternateMobileBackgroundFill{this, 0xDEDEDE};
    Color todayBackgroundFill{this, 0xD9E2F3};
    Color selectedBackgroundFill{this, 0x183F7A};
    Color fullDayFill{this, 0xA8A8A8};
    Color selectionFill{this, 0xADADAD};

    Color iconFill{this, 0x183E7A};
    Color iconFill_Down{this, 0x13305F};
    Color iconFill_Over{this, 0x275DB2};
    Color dividerFill{this, 0xDEDEDE};
    Color dividerMobileFill{this, 0xACACAC};

private:
    CalendarStyleConfig() = default;
};
