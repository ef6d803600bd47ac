/*
 * Holds what is known of the chosen instructor's timetable: rules for lessons, meeting points,
 * vehicles, days and, from a separate answer, a list of slots. loadFromXML() replaces everything,
 * but only on success, while loadSlotsFromXML() replaces just the slots. Both record their outcome
 * in the same success flag and error message, so these describe the latest answer of either kind.
 * The checks look up a day by its key and explain why a lesson cannot start then.
 */
#include "TimeTableContainer.h"

#include "DateUtil.h"
#include "GetText.h"
#include "LicenseClass.h"
#include "Log4Flex.h"
#include "ManagementStatusContainer.h"
#include "SchoolXml.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "Xml.h"

#include <algorithm>

using namespace Qt::StringLiterals;

VehicleItem::VehicleItem(const pugi::xml_node &element)
    : m_id(Xml::text(element, "Id")), m_name(Xml::text(element, "Name"))
{
}

LocationItem::LocationItem(const pugi::xml_node &element)
    : m_id(Xml::text(element, "Id")), m_name(Xml::text(element, "Name")), m_info(Xml::text(element, "Info"))
{
}

void TimeTableContainer::cleanup()
{
    // This also resets the success flag and the error message, by way of forgetResult().
    forgetSlots();
    m_rules = {};
    m_meetingPoints.clear();
    m_vehicles.clear();
    m_timeTableDays.clear();
    m_dayMap.clear();
}

void TimeTableContainer::forgetSlots()
{
    forgetResult();
    m_timeTableSlotList.clear();
}

void TimeTableContainer::forgetResult()
{
    m_requestSuccess = false;
    m_errorMessage = QString();
}

void TimeTableContainer::readResult(const pugi::xml_node &element)
{
    m_requestSuccess = SchoolXml::isSuccess(element);
    // The message is written only on failure. An old one must therefore be cleared before a
    // successful answer is read, which both loaders do through forgetSlots().
    if (!m_requestSuccess)
        m_errorMessage = Xml::text(element, "ErrorMessage");
}

void TimeTableContainer::loadFromXML(const pugi::xml_node &element)
{
    // After a failure the student goes on with the instructor of before.
    if (SchoolXml::isSuccess(element))
        cleanup();
    // Must follow cleanup(), which would set the success flag back to false and end the loading at
    // the next check.
    readResult(element);
    if (!m_requestSuccess)
        return;
    enqueueDelayedChangeEvent();
    const auto flag = [&](const char *name) { return SchoolXml::flag(element, name); };
    const auto number = [&](const char *name) { return Xml::number(element, name, 0); };
    m_rules = {
        .instructorId = Xml::text(element, "InstructorId"),
        .addMandatoryBreaksBetweenLessons = flag("AddMandatoryBreaksBetweenLessons"),
        .addMandatoryRestPeriodsBetweenWorkingDays = flag("AddMandatoryRestPeriodsBetweenWorkingDays"),
        .fixedStartTime = flag("FixedStartTime"),
        .blockDivision = flag("BlockDivision"),
        .unitSize = number("UnitSize"),
        .minDurationMinutes = number("MinDurationMinutes"),
        .maxDurationMinutes = number("MaxDurationMinutes"),
        .durationInterval = number("DurationInterval"),
        .minBreakDurationBetweenLessons = number("MinBreakDurationBetweenLessons"),
        .maxBreakDurationBetweenLessons = number("MaxBreakDurationBetweenLessons"),
        .meetingPointRemark = Xml::text(element, "MeetingPointRemark"),
    };
    for (const pugi::xml_node child : Xml::Elements(element.child("MeetingPoints")))
        m_meetingPoints.append(std::make_shared<LocationItem>(child));
    for (const pugi::xml_node child : Xml::Elements(element.child("Vehicles")))
        m_vehicles.append(std::make_shared<VehicleItem>(child));
    for (const pugi::xml_node child : Xml::Elements(element.child("TimeTableDays"))) {
        const auto day = std::make_shared<TimeTableDay>(child);
        // Days are found by a key made from their date, so one without a date is logged and left
        // out while the others still load.
        if (!day->date().isValid()) {
            Log4Flex::error("A day of the instructor has no date!");
            continue;
        }
        m_timeTableDays.append(day);
        // List and map share the same object, so a change to a day is seen through both.
        m_dayMap.insert(day->key(), day);
    }
}

void TimeTableContainer::loadSlotsFromXML(const pugi::xml_node &element)
{
    // Old slots go even if the new request fails, so they can't be mistaken for its answer. The
    // days and rules stay.
    forgetSlots();
    readResult(element);
    if (m_requestSuccess)
        m_timeTableSlotList = TimeTableDay::readSlots(element);
}

bool TimeTableContainer::hasMeetingPointsAndNoSim() const
{
    return hasMeetingPoints() && !SessionData::managementStatus().isSimulatorActive();
}

bool TimeTableContainer::hasVehicles() const
{
    // While a simulator is active no vehicles are offered, whatever the list holds. getVehicle()
    // still finds them by id.
    return !m_vehicles.isEmpty() && !SessionData::managementStatus().isSimulatorActive();
}

std::shared_ptr<VehicleItem> TimeTableContainer::getVehicle(const QString &id) const
{
    const auto found =
        std::ranges::find_if(m_vehicles, [&](const auto &vehicle) { return vehicle->id() == id; });
    return found == m_vehicles.end() ? nullptr : *found;
}

bool TimeTableContainer::isHoliday(const QString &key) const
{
    const auto day = getDay(key);
    return day && day->isHoliday();
}

bool TimeTableContainer::checkDate(const QDateTime &date) const
{
    // One slot anywhere on the day is enough; the time of day in the argument plays no part.
    const auto day = getDay(DateUtil::getKey(date));
    return day && !day->timeTableSlotList().isEmpty();
}

QString TimeTableContainer::workingHoursText(const QDateTime &date) const
{
    const StringTableContainer &texts = SessionData::stringTable();
    const auto instructor = SessionData::managementStatus().getInstructor(instructorId());
    // The suffix selects a text of its own for simulators,
    // "info.newRequest.error.WorkingHoursSim". An unknown instructor gets the general text.
    const QString kind = instructor && instructor->isSimulator() ? u"Sim"_s : QString();
    return getText(u"info.newRequest.error.WorkingHours"_s + kind, texts.getShortDateString(date));
}

QString TimeTableContainer::checkTimeSlot(const QDateTime &date) const
{
    const StringTableContainer &texts = SessionData::stringTable();
    if (SessionData::managementStatus().filteredCalendarList().isEmpty())
        return getText(u"info.newRequest.error.noInstructor"_s);
    const auto day = getDay(DateUtil::getKey(date));
    // Null here means that nothing is known of the day, not that the time is free.
    // StudentScheduleContainer::showNewAppointment() covers this by showing the working hours.
    if (!day)
        return {};
    if (day->timeTableSlotList().isEmpty())
        return workingHoursText(date);
    for (const auto &event : day->appointments()) {
        if (event->isCancelled())
            continue;
        const double pause = m_rules.minBreakDurationBetweenLessons;
        // The break is added on both sides of the appointment. With 15 minutes, one from 10:00 to
        // 11:00 blocks starts from 9:45 up to but not including 11:15, and the message names these
        // widened times.
        const QDateTime from = DateUtil::addMinutes(event->startTimestamp(), -pause);
        const QDateTime to = DateUtil::addMinutes(event->endTimestamp(), pause);
        // Only the start of the wanted lesson is compared, as its length is not known here.
        if (from.isValid() && from <= date && date < to)
            return getText(u"info.newRequest.error.InstructorAppointmentConflict"_s,
                           texts.getShortTimeString(from), texts.getShortTimeString(to));
    }
    return {};
}

#include "moc_TimeTableContainer.cpp"
