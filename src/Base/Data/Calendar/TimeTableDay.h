#pragma once

#include "CalendarEventData.h"

#include <QStringList>

/// A free start time of an instructor, with the lengths of the lessons that may begin then.
class TimeTableSlot
{
public:
    /// Leaves out the lengths at which the student has another appointment.
    explicit TimeTableSlot(const pugi::xml_node &element);

    QDateTime timestamp() const { return m_timestamp; }
    /// After the longest lesson.
    QDateTime endTimestamp() const;
    /// Minutes, as the service lists them.
    const QStringList &durations() const { return m_durations; }
    /// Hour and minute, far enough apart for the two columns of a picker.
    QString selectorText() const;

private:
    QDateTime m_timestamp;
    QStringList m_durations;
};

using TimeTableSlots = QList<std::shared_ptr<TimeTableSlot>>;

/// One day of an instructor.
class TimeTableDay
{
public:
    explicit TimeTableDay(const pugi::xml_node &element);

    /// Those of the children that the student may still request.
    static TimeTableSlots readSlots(const pugi::xml_node &parent);

    QDateTime date() const { return m_date; }
    QString key() const;
    /// What the instructor does on that day.
    const CalendarEvents &appointments() const { return m_appointments; }
    /// Empty when there is nothing to request.
    const TimeTableSlots &timeTableSlotList() const { return m_timeTableSlotList; }
    bool isHoliday() const;

private:
    QDateTime m_date;
    CalendarEvents m_appointments;
    TimeTableSlots m_timeTableSlotList;
};
