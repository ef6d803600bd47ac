#pragma once

#include <QDateTime>

#include <functional>

/// The app's one clock, and helpers for local dates. An invalid QDateTime means "no date".
class DateUtil
{
public:
    /// The units of timeDifference, in milliseconds.
    enum TimeType : qint64 {
        TIME_TYPE_Milliseconds = 1,
        TIME_TYPE_Seconds = 1000,
        TIME_TYPE_Minutes = 60 * TIME_TYPE_Seconds,
        TIME_TYPE_Hours = 60 * TIME_TYPE_Minutes,
        TIME_TYPE_Days = 24 * TIME_TYPE_Hours
    };

    /// The current local time. Nothing else in the app asks the system's clock. How long something takes is
    /// for ElapsedClock to tell: this clock may be set meanwhile.
    static QDateTime now();

    /// What a service gives as the present time. From then on the device's clock counts only while it shows
    /// the same to within a day, whoever sets it.
    static void confirm(const QDateTime &serviceTime);
    /// A service has told the time since the start.
    static bool isConfirmed();

    /// Replaces the clock, for tests; an empty function brings the system's back.
    static void setClock(std::function<QDateTime()> clock);

    /// The start of 1970: "never" in stamps such as that of the last request.
    static QDateTime minValue();

    /// The local date at that time of day. Where the clocks skip that time, the one as long after the gap:
    /// the constructor of QDateTime gives no date then.
    static QDateTime localTime(QDate date, QTime time);

    /// The same day at its beginning.
    static QDateTime getDate(const QDateTime &date);

    /// Moves the hands of the clock, so that a change to summer time in between does not shift the result.
    /// For days QDateTime::addDays does the same.
    static QDateTime addHours(const QDateTime &date, int hours);
    /// As above; no date for NaN.
    static QDateTime addMinutes(const QDateTime &date, double minutes);

    /// Finds "DD.MM.YYYY HH:MM" in the text, with any separators in the date; no date where there is none.
    static QDateTime parseDate_DD_MM_YYYY_HH_MM(const QString &text);
    /// Finds "YYYYMMDD" in the text.
    static QDateTime parseDate_YYYYMMDD(const QString &text);

    /// The first and last day of the date's week, at the same time of day. Weekdays count from 0 for Sunday.
    static QDateTime getFirstDateOfWeek(const QDateTime &date, int firstWeekday);
    static QDateTime getLastDateOfWeek(const QDateTime &date, int firstWeekday);

    /// The same moment, or both no date.
    static bool isEqual(const QDateTime &first, const QDateTime &second);
    static bool isToday(const QDateTime &date);

    /// The key of the day in the calendars: year, month and day as digits, with 0 for January.
    static QString getKey(const QDateTime &date);
    /// The day of such a key; no day for any other text.
    static QDate dateOfKey(const QString &key);

    /// Whole units from one date to the other, rounded down.
    static double timeDifference(const QDateTime &from, const QDateTime &to, TimeType unit);
};
