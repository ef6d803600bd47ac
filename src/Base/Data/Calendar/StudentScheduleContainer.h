#pragma once

#include "CalendarDay.h"
#include "DelayedActionCollector.h"

#include <QHash>

#include <limits>
#include <optional>

class InstructorClass;

/// The student's own calendar, with what the school lets the student request and cancel.
class StudentScheduleContainer : public DelayedActionCollector
{
    Q_OBJECT

public:
    using DelayedActionCollector::DelayedActionCollector;

    /// Reads "StudentSchedule".
    void loadFromXML(const pugi::xml_node &element);
    void cleanup();

    bool requestSuccess() const { return m_requestSuccess; }
    QString errorMessage() const { return m_errorMessage; }

    // Terms. A limit is NaN while no calendar is loaded
    bool newLessonsAllowed() const { return m_terms.newLessonsAllowed; }
    bool newSimLessonsAllowed() const { return m_terms.newSimLessonsAllowed; }
    double maxDaysAfterwards() const { return m_terms.maxDaysAfterwards; }
    double minHoursUpfront() const { return m_terms.minHoursUpfront; }
    double maxDaysUpfront() const { return m_terms.maxDaysUpfront; }
    double maxLessons() const { return m_terms.maxLessons; }
    double freeCancellationHours() const { return m_terms.freeCancellationHours; }
    bool payedCancellationAllowed() const { return m_terms.payedCancellationAllowed; }
    /// Empty when there is none.
    QString payedCancellationRemark() const { return m_terms.payedCancellationRemark; }

    // What the calendars cover, in whole months and in whole weeks
    /// The end of the last day on which a lesson can be requested.
    QDateTime maxUpfrontDate() const { return m_maxUpfrontDate; }
    QDateTime monthCalendarStart() const { return m_monthCalendarStart; }
    QDateTime monthCalendarEnd() const { return m_monthCalendarEnd; }
    // Weeks begin with the day that the active language has first.
    QDateTime weekCalendarStart() const;
    QDateTime weekCalendarEnd() const;
    int weekCalendarDayCount() const;

    /// The days with entries, the earliest first.
    const QList<std::shared_ptr<CalendarDay>> &daylist() const { return m_daylist; }
    /// Null when there is none, unless it is to be created.
    std::shared_ptr<CalendarDay> getDay(const QString &key, bool create = false);
    void addEvent(const std::shared_ptr<CalendarEventData> &event);
    /// All that is going on then, also what has begun on a day before; of those first.
    CalendarEvents eventsOn(QDate day) const;

    /// How much the status of an entry counts for its day; -1 for not at all.
    static int getStatusRank(const QString &status);

    // What can be requested
    /// With this instructor, or with anybody for null.
    bool newLessonsAllowedForCalendar(const InstructorClass *calendar) const;
    bool maxLessonsReached() const { return futureAppointmentCount() >= m_terms.maxLessons; }
    bool checkDate(const QDateTime &date) const;
    /// Why no lesson of so many minutes can begin then; null when one can.
    QString checkTimeSlot(const QDateTime &date, double minutes) const;
    /// The student's own appointment that such a lesson would overlap; null without one.
    std::shared_ptr<CalendarEventData> studentAppointmentConflictCheck(const QDateTime &start,
                                                                       double minutes) const;
    /// Opens the request for a lesson, or says why there can be none. Throws unless
    /// newLessonsAllowedForCalendar().
    void showNewAppointment(const QDateTime &date);

    // Null without one
    std::shared_ptr<CalendarEventData> nextLesson() const;
    std::shared_ptr<CalendarEventData> nextConfirmedLesson() const;

private:
    static constexpr double Unset = std::numeric_limits<double>::quiet_NaN();

    struct Terms
    {
        bool newLessonsAllowed = false;
        bool newSimLessonsAllowed = false;
        double maxDaysAfterwards = Unset;
        double minHoursUpfront = Unset;
        double maxDaysUpfront = Unset;
        double maxLessons = Unset;
        double freeCancellationHours = Unset;
        bool payedCancellationAllowed = false;
        QString payedCancellationRemark;
    };

    void setRanges();
    int futureAppointmentCount() const;
    std::shared_ptr<CalendarEventData> findNext(bool (*condition)(const CalendarEventData &event)) const;

    bool m_requestSuccess = false;
    QString m_errorMessage;
    Terms m_terms;
    QDateTime m_maxUpfrontDate;
    QDateTime m_monthCalendarStart;
    QDateTime m_monthCalendarEnd;
    /// By day key.
    QHash<QString, std::shared_ptr<CalendarDay>> m_dayMap;
    QList<std::shared_ptr<CalendarDay>> m_daylist;
    /// What goes on after midnight.
    CalendarEvents m_overnightEvents;
    /// The calendars ask for each day that they show.
    mutable std::optional<int> m_futureAppointmentCount;
};
