#pragma once

#include "DelayedActionCollector.h"
#include "TimeTableDay.h"

#include <QHash>

#include <limits>

/// A vehicle that the student may choose for a lesson.
class VehicleItem
{
public:
    explicit VehicleItem(const pugi::xml_node &element);

    QString id() const { return m_id; }
    QString name() const { return m_name; }

private:
    QString m_id;
    QString m_name;
};

/// A place where a lesson may begin.
class LocationItem
{
public:
    explicit LocationItem(const pugi::xml_node &element);

    QString id() const { return m_id; }
    QString name() const { return m_name; }
    QString info() const { return m_info; }
    bool showInfo() const { return !m_info.isEmpty(); }

private:
    QString m_id;
    QString m_name;
    QString m_info;
};

/// The calendar of the instructor with whom the student looks for lessons, and what that instructor offers.
class TimeTableContainer : public DelayedActionCollector
{
    Q_OBJECT

public:
    using DelayedActionCollector::DelayedActionCollector;

    /// Reads "TimeTable": the instructor's days. A failed answer changes nothing about them.
    void loadFromXML(const pugi::xml_node &element);
    /// Reads "TimeTableSlots": the free start times of one day. It announces nothing: whoever asked waits for
    /// the request.
    void loadSlotsFromXML(const pugi::xml_node &element);
    void cleanup();
    void forgetSlots();
    /// Before a request: what the last one brought says nothing about it.
    void forgetResult();

    /// Of the last answer of either kind.
    bool requestSuccess() const { return m_requestSuccess; }
    QString errorMessage() const { return m_errorMessage; }

    QString instructorId() const { return m_rules.instructorId; }
    bool addMandatoryBreaksBetweenLessons() const { return m_rules.addMandatoryBreaksBetweenLessons; }
    bool addMandatoryRestPeriodsBetweenWorkingDays() const
    {
        return m_rules.addMandatoryRestPeriodsBetweenWorkingDays;
    }
    bool fixedStartTime() const { return m_rules.fixedStartTime; }
    bool blockDivision() const { return m_rules.blockDivision; }
    double unitSize() const { return m_rules.unitSize; }
    double minDurationMinutes() const { return m_rules.minDurationMinutes; }
    double maxDurationMinutes() const { return m_rules.maxDurationMinutes; }
    double durationInterval() const { return m_rules.durationInterval; }
    double minBreakDurationBetweenLessons() const { return m_rules.minBreakDurationBetweenLessons; }
    double maxBreakDurationBetweenLessons() const { return m_rules.maxBreakDurationBetweenLessons; }

    QString meetingPointRemark() const { return m_rules.meetingPointRemark; }
    bool hasMeetingPointRemark() const { return !meetingPointRemark().isEmpty(); }
    const QList<std::shared_ptr<LocationItem>> &meetingPoints() const { return m_meetingPoints; }
    bool hasMeetingPoints() const { return !m_meetingPoints.isEmpty(); }
    /// Simulators stand where they are.
    bool hasMeetingPointsAndNoSim() const;
    const QList<std::shared_ptr<VehicleItem>> &vehicles() const { return m_vehicles; }
    bool hasVehicles() const;
    std::shared_ptr<VehicleItem> getVehicle(const QString &id) const;

    const QList<std::shared_ptr<TimeTableDay>> &timeTableDays() const { return m_timeTableDays; }
    std::shared_ptr<TimeTableDay> getDay(const QString &key) const { return m_dayMap.value(key); }
    bool isHoliday(const QString &key) const;
    /// Something can be requested on that day.
    bool checkDate(const QDateTime &date) const;
    /// Why no lesson can begin at that time; null when one can.
    QString checkTimeSlot(const QDateTime &date) const;
    /// The instructor does not work then.
    QString workingHoursText(const QDateTime &date) const;

    const TimeTableSlots &timeTableSlotList() const { return m_timeTableSlotList; }
    void setTimeTableSlotList(const TimeTableSlots &slotList) { m_timeTableSlotList = slotList; }

private:
    static constexpr double Unset = std::numeric_limits<double>::quiet_NaN();

    struct Rules
    {
        QString instructorId;
        bool addMandatoryBreaksBetweenLessons = false;
        bool addMandatoryRestPeriodsBetweenWorkingDays = false;
        bool fixedStartTime = false;
        bool blockDivision = false;
        double unitSize = Unset;
        double minDurationMinutes = Unset;
        double maxDurationMinutes = Unset;
        double durationInterval = Unset;
        double minBreakDurationBetweenLessons = Unset;
        double maxBreakDurationBetweenLessons = Unset;
        QString meetingPointRemark;
    };

    void readResult(const pugi::xml_node &element);

    bool m_requestSuccess = false;
    QString m_errorMessage;
    Rules m_rules;
    QList<std::shared_ptr<LocationItem>> m_meetingPoints;
    QList<std::shared_ptr<VehicleItem>> m_vehicles;
    QList<std::shared_ptr<TimeTableDay>> m_timeTableDays;
    QHash<QString, std::shared_ptr<TimeTableDay>> m_dayMap;
    TimeTableSlots m_timeTableSlotList;
};
