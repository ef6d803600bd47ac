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

std::shared_ptr<CalendarEventData> MonthCalendarDay::examEvent() const
{
    const auto day = SessionData::studentScheduleData().getDay(dayKey());
    return day ? day->examEvent() : nullptr;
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
    return schedule.newLessonsAllowedForCalendar(calendar.get()) && schedule.checkDate(m_timestamp) &&
           SessionData::timeTableData().checkDate(m_timestamp);
}

QString MonthCalendarDay::examClasses(bool theory) const
{
    QStringList names;
    const auto day = SessionData::studentScheduleData().getDay(dayKey());
    for (const auto &event : day ? day->events() : CalendarEvents()) {
        const bool isOfKind = theory ? event->isTheoryExam() : event->isPraxisExam();
        const auto licenseClass = SessionData::managementStatus().getLicenseClassById(event->classId());
        if (isOfKind && licenseClass)
            names.append(licenseClass->name());
    }
    return names.join(u", "_s);
}

QString MonthCalendarDay::examString() const
{
    const auto exam = examEvent();
    if (!exam)
        return {};
    const QString title =
        getText(exam->isTheoryExam() ? u"Calendar.theoreticalExam"_s : u"Calendar.practicalExam"_s);
    return SessionData::managementStatus().getLicenseClassById(exam->classId())
               ? title + u' ' + examClasses(exam->isTheoryExam())
               : title;
}
