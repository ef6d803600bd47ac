#pragma once

#include "DelayedActionCollector.h"

#include <QDateTime>

#include <pugixml.hpp>

#include <memory>

/// One entry of a calendar: a lesson, an exam or a holiday.
class CalendarEventData : public DelayedActionCollector
{
    Q_OBJECT

public:
    explicit CalendarEventData(const pugi::xml_node &element);

    /// Leaves out children without a readable date.
    static QList<std::shared_ptr<CalendarEventData>> readList(const pugi::xml_node &parent);

    QString id() const { return m_id; }
    QDateTime startTimestamp() const { return m_startTimestamp; }
    QDateTime endTimestamp() const { return m_endTimestamp; }
    /// Lets an exam without a time of day count until the day is over. Its end stays where it was.
    void setStartTimestamp(const QDateTime &start) { m_startTimestamp = start; }
    double durationInMinutes() const { return m_durationInMinutes; }
    /// One of the CALENDAR_EVENT_TYPE_ values.
    QString type() const { return m_type; }
    /// One of the CALENDAR_EVENT_STATUS_ values.
    QString status() const { return m_status; }
    void setStatus(const QString &status);
    QString instructorId() const { return m_instructorId; }
    QString classId() const { return m_classId; }
    QString classGroup() const { return m_classGroup; }
    QString vehicleId() const { return m_vehicleId; }
    QString branch() const { return m_branch; }
    QString location() const { return m_location; }
    QString remark() const { return m_remark; }

    QString dayKey() const;
    /// The day, and the time with a "_" in it.
    QString eventKey() const;

    bool isExam() const { return isTheoryExam() || isPraxisExam(); }
    bool isTheoryExam() const;
    bool isPraxisExam() const;
    bool isSimulator() const;
    bool isHoliday() const;
    bool isCancelled() const;
    /// Neither cancelled nor declined.
    bool takesPlace() const;
    /// An instant overlaps at both ends of the entry.
    bool overlaps(const QDateTime &from, const QDateTime &to) const;
    /// The school's management system has the date, not the student.
    bool isTallyExam() const;

    /// Names of symbols; no icon for lessons.
    QString icon() const;
    QString statusSymbol() const;
    /// As 0xRRGGBB.
    quint32 statusColor() const;

    // Names, null where nobody knows them
    QString instructor() const;
    QString vehicle() const;
    QString locationtext() const;
    bool showLocationInfo() const;
    /// The exam's class with its caption and a blank before it; empty without one.
    QString examClass() const;

    /// No date while the school's terms are not known.
    QDateTime freeCancellationDate() const;
    bool cancellationIsFree() const;

private:
    QString m_id;
    QDateTime m_startTimestamp;
    double m_durationInMinutes;
    QDateTime m_endTimestamp;
    QString m_type;
    QString m_status;
    QString m_instructorId;
    QString m_classId;
    QString m_classGroup;
    QString m_vehicleId;
    QString m_branch;
    QString m_location;
    QString m_remark;
};

using CalendarEvents = QList<std::shared_ptr<CalendarEventData>>;
