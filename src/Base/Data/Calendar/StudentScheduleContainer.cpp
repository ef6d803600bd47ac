/*
 * Holds the student's schedule and decides whether and when another lesson can be requested.
 * Loading clears everything, reads the terms, files each appointment under its day and finally
 * derives the ranges that the calendars cover. Days live both in a hash for lookup by key and in a
 * list sorted by date, and getDay() fills the two together. Requests are checked in steps: a
 * coarse test for the whole day, then the exact time against the limits and the student's own
 * entries, and at last the instructor's timetable.
 */
#include "StudentScheduleContainer.h"

#include "DateUtil.h"
#include "Enum.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "LicenseClass.h"
#include "ManagementStatusContainer.h"
#include "SchoolXml.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "StringUtil.h"
#include "TimeTableContainer.h"
#include "Xml.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

using namespace Qt::StringLiterals;

namespace {

/// A limit of the service may be no number, or one beyond any calendar.
QDate addDays(QDate date, double days)
{
    constexpr double Century = 36525;
    // NaN has to be caught first, because clamping leaves it as it is and converting it to an
    // integer is undefined, as it is for values out of range. Fractions are cut off: 2.9 days
    // count as 2.
    return std::isnan(days) ? QDate() : date.addDays(qint64(std::clamp(days, -Century, Century)));
}

QDateTime endOf(QDate day)
{
    return DateUtil::localTime(day, QTime(23, 59, 59));
}

} // namespace

void StudentScheduleContainer::cleanup()
{
    m_requestSuccess = false;
    m_errorMessage = QString();
    m_terms = {};
    m_maxUpfrontDate = m_monthCalendarStart = m_monthCalendarEnd = {};
    m_dayMap.clear();
    m_daylist.clear();
    m_overnightEvents.clear();
    m_futureAppointmentCount.reset();
}

void StudentScheduleContainer::loadFromXML(const pugi::xml_node &element)
{
    // Clearing comes before the result is known, so after a failure the schedule is empty and only
    // the error message remains.
    cleanup();
    m_requestSuccess = SchoolXml::isSuccess(element);
    enqueueDelayedChangeEvent();
    if (!m_requestSuccess) {
        m_errorMessage = Xml::text(element, "ErrorMessage");
        return;
    }
    const auto number = [&](const char *name) { return Xml::number(element, name, 0); };
    // C++20 demands the names in the order in which Terms declares them.
    m_terms = {
        .newLessonsAllowed = SchoolXml::flag(element, "NewLessonsAllowed"),
        .newSimLessonsAllowed = SchoolXml::flag(element, "NewSimLessonsAllowed"),
        .maxDaysAfterwards = number("MaxDaysAfterwards"),
        .minHoursUpfront = number("MinHoursUpfront"),
        .maxDaysUpfront = number("MaxDaysUpfront"),
        .maxLessons = number("MaxLessons"),
        .freeCancellationHours = number("FreeCancellationHours"),
        .payedCancellationAllowed = SchoolXml::flag(element, "PayedCancellationAllowed"),
        .payedCancellationRemark = Xml::text(element, "PayedCancellationRemark"),
    };
    for (const auto &event : CalendarEventData::readList(element.child("Appointments")))
        addEvent(event);
    // The ranges are computed from the terms, so this must come after they are read.
    setRanges();
}

void StudentScheduleContainer::setRanges()
{
    const QDate today = DateUtil::now().date();
    m_maxUpfrontDate = endOf(addDays(today, m_terms.maxDaysUpfront));
    const QDate first = addDays(today, -m_terms.maxDaysAfterwards);
    const QDate last = addDays(today, m_terms.maxDaysUpfront);
    // Without both limits the month range stays null, as cleanup() left it, and the week functions
    // then return null dates and a count of 0.
    if (!first.isValid() || !last.isValid())
        return;
    // The range is widened to whole months. On 15 May, with 30 days back and 60 ahead, the limits
    // are 15 April and 14 July, so the calendar runs from 1 April to 31 July.
    m_monthCalendarStart = QDate(first.year(), first.month(), 1).startOfDay();
    m_monthCalendarEnd = endOf(QDate(last.year(), last.month(), last.daysInMonth()));
}

QDateTime StudentScheduleContainer::weekCalendarStart() const
{
    if (!m_monthCalendarStart.isValid())
        return {};
    const int firstWeekday = SessionData::stringTable().firstWeekday();
    return DateUtil::getFirstDateOfWeek(m_monthCalendarStart, firstWeekday).date().startOfDay();
}

QDateTime StudentScheduleContainer::weekCalendarEnd() const
{
    if (!m_monthCalendarEnd.isValid())
        return {};
    return endOf(
        DateUtil::getLastDateOfWeek(m_monthCalendarEnd, SessionData::stringTable().firstWeekday()).date());
}

int StudentScheduleContainer::weekCalendarDayCount() const
{
    // daysTo() counts the steps between two dates, so one is added to include both ends: five full
    // weeks are 34 steps and 35 days.
    return m_monthCalendarStart.isValid() ? int(weekCalendarStart().daysTo(weekCalendarEnd())) + 1 : 0;
}

std::shared_ptr<CalendarDay> StudentScheduleContainer::getDay(const QString &key, bool create)
{
    // An existing day is returned whether or not creation was asked for; an unknown one gives null
    // unless it was.
    if (const auto day = m_dayMap.value(key); day || !create)
        return day;
    const auto day = std::make_shared<CalendarDay>(DateUtil::dateOfKey(key));
    m_dayMap.insert(key, day);
    // The list must stay sorted by date, since findNext() takes the first match as the earliest.
    m_daylist.insert(
        std::ranges::upper_bound(m_daylist, day->day(), {}, [](const auto &other) { return other->day(); }),
        day);
    enqueueDelayedChangeEvent();
    return day;
}

void StudentScheduleContainer::addEvent(const std::shared_ptr<CalendarEventData> &event)
{
    m_futureAppointmentCount.reset();
    getDay(event->dayKey(), true)->addEvent(event);
    // An entry is filed only under the day it starts on. One that ends on a later date is also
    // kept here, so that eventsOn() finds it on the following days.
    if (event->endTimestamp().date() > event->startTimestamp().date())
        m_overnightEvents.append(event);
    enqueueDelayedChangeEvent();
}

CalendarEvents StudentScheduleContainer::eventsOn(QDate day) const
{
    const QDateTime start = day.startOfDay();
    CalendarEvents events = m_overnightEvents;
    // Entries that start on this day or later are removed, as the day's own list holds them and
    // they would appear twice. One from 22:00 to exactly midnight goes too, because its end equals
    // the start of this day.
    events.removeIf([&](const auto &event) {
        return event->startTimestamp() >= start || event->endTimestamp() <= start;
    });
    const auto own = m_dayMap.value(DateUtil::getKey(start));
    return own ? events + own->events() : events;
}

int StudentScheduleContainer::getStatusRank(const QString &status)
{
    // An answer from the school outranks an open request: with one confirmed and one requested
    // entry, 10 beats 5 and CalendarDay::priorityEvent() picks the confirmed one.
    if (status == Enum::CALENDAR_EVENT_STATUS_Confirmed || status == Enum::CALENDAR_EVENT_STATUS_Denied)
        return 10;
    if (status == Enum::CALENDAR_EVENT_STATUS_Requested ||
        status == Enum::CALENDAR_EVENT_STATUS_CancelRequested)
        return 5;
    return -1;
}

int StudentScheduleContainer::futureAppointmentCount() const
{
    // The count is taken once and kept until addEvent() or cleanup() resets it, so anything new
    // that alters the entries must reset it as well.
    if (!m_futureAppointmentCount) {
        const QDateTime now = DateUtil::now();
        int count = 0;
        for (const auto &day : m_daylist)
            count += int(std::ranges::count_if(day->events(), [&](const auto &event) {
                return event->startTimestamp() >= now && !event->isCancelled() &&
                       (event->isSimulator() || event->type() == Enum::CALENDAR_EVENT_TYPE_Praxis);
            }));
        m_futureAppointmentCount = count;
    }
    return *m_futureAppointmentCount;
}

bool StudentScheduleContainer::newLessonsAllowedForCalendar(const InstructorClass *calendar) const
{
    // Without a particular instructor it is enough that one of the two kinds of lesson is allowed.
    if (!calendar)
        return m_terms.newLessonsAllowed || m_terms.newSimLessonsAllowed;
    if (calendar->isSimulator() && !SessionData::managementStatus().filteredCalendarList().isEmpty())
        return m_terms.newSimLessonsAllowed;
    return m_terms.newLessonsAllowed;
}

bool StudentScheduleContainer::checkDate(const QDateTime &date) const
{
    // Measured to the end of the day, so a day passes if any time on it might. With 24 hours'
    // notice, on Monday at 10:00, Tuesday passes here although checkTimeSlot() refuses Tuesday at
    // 9:00.
    const double hours =
        DateUtil::timeDifference(DateUtil::now(), endOf(date.date()), DateUtil::TIME_TYPE_Hours);
    return !maxLessonsReached() && m_maxUpfrontDate >= date && !(m_terms.minHoursUpfront > hours);
}

QString StudentScheduleContainer::checkTimeSlot(const QDateTime &date, double minutes) const
{
    const StringTableContainer &texts = SessionData::stringTable();
    const auto text = [&](const char *key, const QString &first, const QString &second = {}) {
        return getText(QString::fromLatin1(key), first, second);
    };
    // The first limit that fails supplies the text, so the order here decides which reason the
    // student reads.
    if (maxLessonsReached())
        return text("info.newRequest", QString::number(futureAppointmentCount()),
                    StringUtil::fromNumber(m_terms.maxLessons));
    if (m_maxUpfrontDate < date)
        return text("info.newRequest.error.DaysUpfront", StringUtil::fromNumber(m_terms.maxDaysUpfront));
    if (m_terms.minHoursUpfront > DateUtil::timeDifference(DateUtil::now(), date, DateUtil::TIME_TYPE_Hours))
        return text("info.newRequest.error.MinHoursUpfront", StringUtil::fromNumber(m_terms.minHoursUpfront));
    if (const auto event = studentAppointmentConflictCheck(date, minutes))
        return text("info.newRequest.error.StudentAppointmentConflict",
                    texts.getShortTimeString(event->startTimestamp()),
                    texts.getShortTimeString(event->endTimestamp()));
    return {};
}

std::shared_ptr<CalendarEventData>
StudentScheduleContainer::studentAppointmentConflictCheck(const QDateTime &start, double minutes) const
{
    const QDateTime end = DateUtil::addMinutes(start, minutes);
    if (!start.isValid() || !end.isValid())
        return nullptr;
    CalendarEvents events = eventsOn(start.date());
    // A lesson from 23:30 that lasts 90 minutes ends at 1:00, so it must be compared with the
    // entries of the next day too.
    if (end.date() != start.date())
        events += eventsOn(end.date());
    const auto found = std::ranges::find_if(
        events, [&](const auto &event) { return !event->isCancelled() && event->overlaps(start, end); });
    return found == events.end() ? nullptr : *found;
}

void StudentScheduleContainer::showNewAppointment(const QDateTime &date)
{
    const ManagementStatusContainer &school = SessionData::managementStatus();
    const auto calendar = school.activeCalendar();
    // This comes before the permission check, so a student who still owes simulator lessons gets
    // an explanation and not the exception.
    if (calendar && !calendar->isSimulator() && calendar->requiredSimLessons() > 0)
        return showMessage(getText(u"Calendar.NewRequest.SimulatorInfo"_s,
                                   StringUtil::fromNumber(calendar->requiredSimLessons())));
    if (!newLessonsAllowedForCalendar(calendar.get()))
        throw std::logic_error("No new lessons allowed, do not call this method!");
    // checkTimeSlot() applies the same limits at least as strictly, so it has a reason for a date
    // refused here. Zero minutes suffice, as these limits do not depend on the length.
    if (!checkDate(date))
        return showMessage(checkTimeSlot(date, 0));
    const TimeTableContainer &timeTable = SessionData::timeTableData();
    if (!timeTable.checkDate(date) || school.filteredCalendarList().isEmpty()) {
        const QString reason = timeTable.checkTimeSlot(date);
        // The timetable gives null when it has no data for the day; the text on working hours then
        // takes its place.
        return showMessage(reason.isNull() ? timeTable.workingHoursText(date) : reason);
    }
    IScreenServices::instance().showPopUp(u"NewRequestBox"_s, {{u"date"_s, date}});
}

std::shared_ptr<CalendarEventData>
StudentScheduleContainer::findNext(bool (*condition)(const CalendarEventData &event)) const
{
    const QDateTime now = DateUtil::now();
    for (const auto &day : m_daylist) {
        for (const auto &event : day->events()) {
            // Days and their entries are both sorted by start, so the first match is the next one.
            // An entry that starts right now is no longer ahead.
            if (event->startTimestamp() > now && !event->isExam() && !event->isHoliday() && condition(*event))
                return event;
        }
    }
    return nullptr;
}

std::shared_ptr<CalendarEventData> StudentScheduleContainer::nextLesson() const
{
    // A lesson that is only requested counts here too, unlike in nextConfirmedLesson().
    return findNext([](const CalendarEventData &event) {
        return !event.isCancelled() && event.status() != Enum::CALENDAR_EVENT_STATUS_Denied;
    });
}

std::shared_ptr<CalendarEventData> StudentScheduleContainer::nextConfirmedLesson() const
{
    return findNext([](const CalendarEventData &event) {
        return event.status() == Enum::CALENDAR_EVENT_STATUS_Confirmed;
    });
}

#include "moc_StudentScheduleContainer.cpp"
