/*
 * Turns the XML of an instructor's day into its date, its appointments and the start times that
 * can still be requested. A slot first drops the lesson lengths that collide with the student's
 * own appointments; the day then keeps the slots that have a length left and begin late enough.
 * Both steps read the student's schedule from the session while parsing, so a later change to it
 * leaves lists already built as they are.
 */
#include "TimeTableDay.h"

#include "DateUtil.h"
#include "SessionData.h"
#include "StringUtil.h"
#include "StudentScheduleContainer.h"
#include "Xml.h"

#include <algorithm>

using namespace Qt::StringLiterals;

TimeTableSlot::TimeTableSlot(const pugi::xml_node &element) : m_timestamp(Xml::date(element, "Date"))
{
    const StudentScheduleContainer &schedule = SessionData::studentScheduleData();
    // Counts on lengths listed from short to long: the first conflict ends the loop, as longer
    // lessons from the same start would conflict too. With "45;90;135" and a conflict at 90, only
    // 45 is kept.
    for (const QString &duration : Xml::text(element, "Durations").split(u';', Qt::SkipEmptyParts)) {
        if (schedule.studentAppointmentConflictCheck(m_timestamp, StringUtil::toNumber(duration)))
            break;
        m_durations.append(duration);
    }
}

QDateTime TimeTableSlot::endTimestamp() const
{
    return DateUtil::addMinutes(m_timestamp, m_durations.isEmpty() ? 0 : m_durations.last().toDouble());
}

QString TimeTableSlot::selectorText() const
{
    const QTime time = m_timestamp.time();
    return StringUtil::addLeadingZero(time.hour(), 2) + QString(8, u' ') +
           StringUtil::addLeadingZero(time.minute(), 2);
}

TimeTableDay::TimeTableDay(const pugi::xml_node &element)
    : m_date(Xml::date(element, "Date")),
      m_appointments(CalendarEventData::readList(element.child("Appointments"))),
      m_timeTableSlotList(readSlots(element.child("TimeTableSlots")))
{
}

TimeTableSlots TimeTableDay::readSlots(const pugi::xml_node &parent)
{
    // Without the student's calendar nobody knows how early a lesson has to be requested.
    const QDateTime earliest =
        DateUtil::addMinutes(DateUtil::now(), SessionData::studentScheduleData().minHoursUpfront() * 60);
    TimeTableSlots result;
    if (!earliest.isValid())
        return result;
    for (const pugi::xml_node child : Xml::Elements(parent)) {
        const auto slot = std::make_shared<TimeTableSlot>(child);
        if (slot->timestamp().isValid() && slot->timestamp() > earliest && !slot->durations().isEmpty())
            result.append(slot);
    }
    return result;
}

QString TimeTableDay::key() const
{
    return DateUtil::getKey(m_date);
}

bool TimeTableDay::isHoliday() const
{
    return std::ranges::any_of(m_appointments, [](const auto &event) { return event->isHoliday(); });
}
