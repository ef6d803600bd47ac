#pragma once

#include "CalendarEventData.h"
#include "DelayedActionCollector.h"

/// One day of the student's own calendar.
class CalendarDay : public DelayedActionCollector
{
    Q_OBJECT

public:
    explicit CalendarDay(QDate day);

    /// At its beginning.
    QDateTime day() const { return m_day; }
    QString key() const;

    /// The earliest first.
    const CalendarEvents &events() const { return m_events; }
    void addEvent(const std::shared_ptr<CalendarEventData> &event);

    // Null where there is none
    std::shared_ptr<CalendarEventData> getEvent(const QString &eventKey) const;
    /// The one whose status stands for the whole day.
    std::shared_ptr<CalendarEventData> priorityEvent() const;
    /// The first exam that takes place.
    std::shared_ptr<CalendarEventData> examEvent() const { return exams().value(0); }

    bool hasExam() const { return bool(examEvent()); }
    /// Those that take place.
    CalendarEvents exams() const;
    bool isHoliday() const;
    /// An entry of any status lies in the range.
    bool isOccupied(const QDateTime &from, const QDateTime &to) const;

private:
    QDateTime m_day;
    CalendarEvents m_events;
};
