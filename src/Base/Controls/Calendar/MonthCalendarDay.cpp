/*
 * Describes one cell of the month calendar. The date and its relation to the month, the selection
 * and today are fixed on creation, while holidays, exams and free lessons are looked up in the
 * session's containers at each call, mostly by the day's key. A static helper turns a grid of days
 * into items for a data group.
 */
#include "MonthCalendarDay.h"

#include "DateUtil.h"
#include "GetText.h"
#include "ManagementStatusContainer.h"
#include "SessionData.h"
#include "StudentScheduleContainer.h"
#include "TimeTableContainer.h"

using namespace Qt::StringLiterals;

MonthCalendarDay::MonthCalendarDay(QDate day, bool isCurrentMonth, bool isSelectedDay)
    : m_timestamp(day.startOfDay()),
      m_isCurrentMonth(isCurrentMonth),
      m_isSelectedDay(isSelectedDay),
      m_isToday(DateUtil::isToday(m_timestamp))
{
}

QVariantList MonthCalendarDay::items(const QList<MonthCalendarDay> &days, const QVariantList &shown)
{
    QVariantList items;
    for (const MonthCalendarDay &day : days) {
        // Compares by position with what is shown. An equal day keeps its old item and pointer;
        // past the end of the list, as on the first filling, there is no old one and a new item is
        // made.
        const QVariant item = shown.value(items.size());
        const auto old = item.value<std::shared_ptr<MonthCalendarDay>>();
        items.append(old && *old == day ? item
                                        : QVariant::fromValue(std::make_shared<MonthCalendarDay>(day)));
    }
    return items;
}

QString MonthCalendarDay::dayKey() const
{
    return DateUtil::getKey(m_timestamp);
}

bool MonthCalendarDay::isHoliday() const
{
    return SessionData::timeTableData().isHoliday(dayKey());
}

CalendarEvents MonthCalendarDay::exams() const
{
    const auto day = SessionData::studentScheduleData().getDay(dayKey());
    // A day that the schedule does not know counts as one without exams.
    return day ? day->exams() : CalendarEvents();
}

std::shared_ptr<CalendarEventData> MonthCalendarDay::priorityEvent() const
{
    const auto day = SessionData::studentScheduleData().getDay(dayKey());
    return day ? day->priorityEvent() : nullptr;
}

bool MonthCalendarDay::newLessonPossible() const
{
    const StudentScheduleContainer &schedule = SessionData::studentScheduleData();
    const auto calendar = SessionData::managementStatus().activeCalendar();
    // The active calendar, the schedule and the timetable must all agree; one refusal is enough.
    return schedule.newLessonsAllowedForCalendar(calendar.get()) && schedule.checkDate(m_timestamp) &&
           SessionData::timeTableData().checkDate(m_timestamp);
}

QString MonthCalendarDay::examClasses(bool theory) const
{
    QStringList names;
    for (const auto &exam : exams()) {
        const auto licenseClass = SessionData::managementStatus().getLicenseClassById(exam->classId());
        // An exam whose licence class is not found is left out of the names.
        if (exam->isTheoryExam() == theory && licenseClass)
            names.append(licenseClass->name());
    }
    return names.join(u", "_s);
}

QString MonthCalendarDay::examString() const
{
    QStringList lines;
    for (const auto &exam : exams()) {
        const bool isTheory = exam->isTheoryExam();
        const QString title = getText(isTheory ? u"Calendar.theoreticalExam"_s : u"Calendar.practicalExam"_s);
        lines.append((title + u' ' + examClasses(isTheory)).trimmed());
    }
    // Each line already names all classes of its kind, so two theory exams for A and B give the
    // same line twice, of which one stays.
    lines.removeDuplicates();
    return lines.join(u'\n');
}
