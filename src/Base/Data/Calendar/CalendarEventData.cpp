/*
 * Turns one XML element into a calendar entry and derives from its type, status and times what the
 * calendars show and check. The constructor only copies texts and numbers and computes the end;
 * readList() then drops entries that have no start. Names of instructors, vehicles and classes are
 * not stored but looked up by id in SessionData at each call, so they follow whatever is loaded
 * there. Only a change of status is announced to listeners.
 */
#include "CalendarEventData.h"

#include "CalendarStyleConfig.h"
#include "DateUtil.h"
#include "Enum.h"
#include "GetText.h"
#include "LicenseClass.h"
#include "Log4Flex.h"
#include "ManagementStatusContainer.h"
#include "SessionData.h"
#include "StudentScheduleContainer.h"
#include "TimeTableContainer.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

// Members are initialised in the order of their declaration, not of this list. The end needs the
// start and the duration, so both must stay declared before it.
CalendarEventData::CalendarEventData(const pugi::xml_node &element)
    : m_id(Xml::text(element, "Id")),
      m_startTimestamp(Xml::date(element, "Date")),
      m_durationInMinutes(Xml::number(element, "DurationMinutes", 0)),
      m_endTimestamp(DateUtil::addMinutes(m_startTimestamp, m_durationInMinutes)),
      m_type(Xml::text(element, "Type")),
      m_status(Xml::text(element, "Status")),
      m_instructorId(Xml::text(element, "InstructorId")),
      m_classId(Xml::text(element, "ClassId")),
      m_classGroup(Xml::text(element, "ClassGroup")),
      m_vehicleId(Xml::text(element, "VehicleId")),
      m_branch(Xml::text(element, "Branch")),
      m_location(Xml::text(element, "MeetingPoint")),
      m_remark(Xml::text(element, "Remark"))
{
}

CalendarEvents CalendarEventData::readList(const pugi::xml_node &parent)
{
    CalendarEvents result;
    for (const pugi::xml_node child : Xml::Elements(parent)) {
        const auto event = std::make_shared<CalendarEventData>(child);
        // The start decides under which day an entry is filed, so one without it could not be
        // placed. It is logged and skipped, and the rest of the list still loads.
        if (event->startTimestamp().isValid())
            result.append(event);
        else
            Log4Flex::error(u"The calendar entry '%1' has no date!"_s.arg(event->id()));
    }
    return result;
}

void CalendarEventData::setStatus(const QString &status)
{
    // The exchange stores the new status and returns the old one, so setting the same status twice
    // announces nothing.
    if (std::exchange(m_status, status) != status)
        enqueueDelayedChangeEvent();
}

QString CalendarEventData::dayKey() const
{
    return DateUtil::getKey(m_startTimestamp);
}

QString CalendarEventData::eventKey() const
{
    const QTime time = m_startTimestamp.time();
    // Hour and minute are not padded: 9:05 ends in "9_5". Whoever builds such a key elsewhere must
    // do the same. Entries that start in the same minute share one key.
    return dayKey() + QString::number(time.hour()) + u'_' + QString::number(time.minute());
}

bool CalendarEventData::isTheoryExam() const
{
    return m_type == Enum::CALENDAR_EVENT_TYPE_TheoryExam;
}

bool CalendarEventData::isPraxisExam() const
{
    return m_type == Enum::CALENDAR_EVENT_TYPE_PraxisExam;
}

bool CalendarEventData::isSimulator() const
{
    return m_type == Enum::CALENDAR_EVENT_TYPE_Simulator;
}

bool CalendarEventData::isHoliday() const
{
    return m_type == Enum::CALENDAR_EVENT_TYPE_Holiday;
}

bool CalendarEventData::isCancelled() const
{
    return m_status == Enum::CALENDAR_EVENT_STATUS_Cancelled;
}

bool CalendarEventData::takesPlace() const
{
    return !isCancelled() && m_status != Enum::CALENDAR_EVENT_STATUS_Denied;
}

bool CalendarEventData::overlaps(const QDateTime &from, const QDateTime &to) const
{
    const QDateTime &start = m_startTimestamp;
    const QDateTime &end = m_endTimestamp;
    // Ranges that merely touch do not overlap. For an entry from 10:00 to 11:00, the range 11:00
    // to 12:00 fails all three tests, 10:30 to 12:00 meets the first, 9:00 to 10:30 the second and
    // 9:00 to 12:00 the third.
    return (start <= from && from < end) || (start < to && to <= end) || (from < start && to > end);
}

bool CalendarEventData::isTallyExam() const
{
    // The two kinds of exam follow separate switches of the school, so one may come from there
    // while the other does not.
    const ManagementStatusContainer &school = SessionData::managementStatus();
    return (isPraxisExam() && school.practicalLessonsFromTally()) ||
           (isTheoryExam() && school.theoreticalLessonsFromTally());
}

QString CalendarEventData::icon() const
{
    return isTheoryExam()   ? u"iconToggleTheoryTraining"_s
           : isPraxisExam() ? u"iconTogglePraxisTraining"_s
                            : QString();
}

QString CalendarEventData::statusSymbol() const
{
    if (m_status == Enum::CALENDAR_EVENT_STATUS_Confirmed || m_status == Enum::CALENDAR_EVENT_STATUS_Denied)
        return u"symbolComplete"_s;
    return isCancelled() ? u"symbolCancel"_s : u"iconCalendar"_s;
}

quint32 CalendarEventData::statusColor() const
{
    const CalendarStyleConfig &styles = CalendarStyleConfig::instance();
    // An exam that is neither cancelled nor denied gets the confirmed colour, even while its
    // status is still requested.
    if (m_status == Enum::CALENDAR_EVENT_STATUS_Confirmed || (isExam() && takesPlace()))
        return styles.confirmedColor;
    return isCancelled() ? styles.cancelledColor : styles.requestedColor;
}

QString CalendarEventData::instructor() const
{
    if (isSimulator())
        return getText(u"Calendar.Simulator"_s);
    const auto instructor = SessionData::managementStatus().getInstructor(m_instructorId);
    return instructor ? instructor->name() : QString();
}

QString CalendarEventData::vehicle() const
{
    const auto vehicle = SessionData::timeTableData().getVehicle(m_vehicleId);
    return vehicle ? vehicle->name() : QString();
}

QString CalendarEventData::locationtext() const
{
    if (!m_location.isEmpty())
        return m_location;
    const TimeTableContainer &timeTable = SessionData::timeTableData();
    // The general remark stands in only where the timetable offers no meeting points to choose
    // from; otherwise a missing location stays null.
    return timeTable.hasMeetingPoints() ? QString() : timeTable.meetingPointRemark();
}

bool CalendarEventData::showLocationInfo() const
{
    return !m_location.isEmpty() || SessionData::timeTableData().hasMeetingPointRemark();
}

QString CalendarEventData::examClass() const
{
    const auto licenseClass = isExam() && !m_classId.isEmpty()
                                  ? SessionData::managementStatus().getLicenseClassById(m_classId)
                                  : nullptr;
    if (!licenseClass)
        return {};
    return u' ' + getText(u"ExamResult.Class"_s) + u' ' + licenseClass->name();
}

QDateTime CalendarEventData::freeCancellationDate() const
{
    const double hours = SessionData::studentScheduleData().freeCancellationHours();
    // The limit is in hours and may be a fraction: 1.5 hours give -90 minutes, so a lesson at
    // 10:00 can be cancelled freely until 8:30.
    return DateUtil::addMinutes(m_startTimestamp, -hours * 60);
}

bool CalendarEventData::cancellationIsFree() const
{
    const QDateTime date = freeCancellationDate();
    // Without a date nothing counts as free. The comparison is strict, so the right ends at the
    // very moment of the limit.
    return date.isValid() && date > DateUtil::now();
}

#include "moc_CalendarEventData.cpp"
