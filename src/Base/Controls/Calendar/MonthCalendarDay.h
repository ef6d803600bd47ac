#pragma once

#include "CalendarEventData.h"

#include <QVariantList>

/// One day in a calendar. What the school and the student's own calendar say of it is always their latest.
class MonthCalendarDay
{
public:
    MonthCalendarDay(QDate day, bool isCurrentMonth, bool isSelectedDay);
    bool operator==(const MonthCalendarDay &other) const = default;

    /// The items of a list for these days. What it shows already stays the same item, and keeps the finger
    /// that presses it.
    static QVariantList items(const QList<MonthCalendarDay> &days, const QVariantList &shown);

    /// At its beginning.
    QDateTime timestamp() const { return m_timestamp; }
    bool isCurrentMonth() const { return m_isCurrentMonth; }
    bool isSelectedDay() const { return m_isSelectedDay; }
    bool isToday() const { return m_isToday; }

    QString dayKey() const;
    /// 0 for Sunday.
    int day() const { return m_timestamp.date().dayOfWeek() % 7; }
    QString toString() const { return QString::number(m_timestamp.date().day()); }

    bool isHoliday() const;
    bool hasExam() const { return bool(examEvent()); }
    // Null without one
    std::shared_ptr<CalendarEventData> examEvent() const { return exams().value(0); }
    std::shared_ptr<CalendarEventData> priorityEvent() const;
    bool newLessonPossible() const;

    /// The exams of the day with their classes, a line for each kind; empty without one.
    QString examString() const;
    QString allTheoryExamEventClasses() const { return examClasses(true); }
    QString allPraxisExamEventClasses() const { return examClasses(false); }

private:
    /// Those that take place.
    CalendarEvents exams() const;
    QString examClasses(bool theory) const;

    QDateTime m_timestamp;
    bool m_isCurrentMonth;
    bool m_isSelectedDay;
    bool m_isToday;
};
