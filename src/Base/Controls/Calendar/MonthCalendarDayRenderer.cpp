#include "MonthCalendarDayRenderer.h"

#include "CalendarStyleConfig.h"
#include "DateUtil.h"
#include "GetText.h"
#include "MonthCalendarDay.h"
#include "SessionData.h"
#include "StringTableContainer.h"

using namespace Qt::StringLiterals;

const MonthCalendarDay *MonthCalendarDayRenderer::day() const
{
    // The item keeps it.
    return data().value<std::shared_ptr<MonthCalendarDay>>().get();
}

void MonthCalendarDayRenderer::onDataChange()
{
    if (day()) {
        setLabel(day()->toString());
        setAccessibleName(SessionData::stringTable().getLongDateString(day()->timestamp()));
        setSelected(day()->isSelectedDay());
    }
    emit dayChanged();
}

QString MonthCalendarDayRenderer::accessibleRemark() const
{
    if (!day())
        return {};
    const auto event = statusColor().alpha() ? day()->priorityEvent() : nullptr;
    QStringList remarks;
    if (hasExam())
        remarks += day()->examString();
    else if (event)
        remarks += SessionData::stringTable().getCalendarStatusLabel(event->status());
    if (offersLesson())
        remarks += getText(u"Access.LessonPossible"_s);
    return remarks.join(u", "_s);
}

QColor MonthCalendarDayRenderer::fontColor() const
{
    const CalendarStyleConfig &styles = CalendarStyleConfig::instance();
    if (!day())
        return Qt::transparent;
    return QColor::fromRgb(day()->isSelectedDay()                    ? styles.selectedFontColor
                           : day()->day() == 0 || day()->isHoliday() ? styles.holidayFontColor
                           : day()->isToday()                        ? styles.currentDayFontColor
                           : day()->isCurrentMonth()                 ? styles.headerFontColor
                                                                     : styles.defaultFontColor);
}

bool MonthCalendarDayRenderer::isSelectedDay() const
{
    return day() && day()->isSelectedDay();
}

bool MonthCalendarDayRenderer::isToday() const
{
    return day() && day()->isToday();
}

bool MonthCalendarDayRenderer::isShaded() const
{
    return day() && (!day()->isCurrentMonth() || !day()->newLessonPossible());
}

bool MonthCalendarDayRenderer::offersLesson() const
{
    return day() && day()->newLessonPossible();
}

bool MonthCalendarDayRenderer::hasExam() const
{
    return day() && day()->hasExam();
}

QColor MonthCalendarDayRenderer::statusColor() const
{
    const auto event = day() ? day()->priorityEvent() : nullptr;
    return event ? QColor::fromRgb(event->statusColor()) : QColor(Qt::transparent);
}

bool MonthCalendarDayRenderer2::isShaded() const
{
    return day() && !day()->newLessonPossible();
}

bool MonthCalendarDayDateRenderer::isShaded() const
{
    return day() && !day()->isCurrentMonth();
}

bool MonthCalendarDayTheoryRenderer::isShaded() const
{
    return day() && (!day()->isCurrentMonth() || day()->timestamp() < DateUtil::now());
}

bool MonthCalendarDayTheoryRenderer2::isShaded() const
{
    return day() && day()->timestamp() < DateUtil::now();
}

#include "moc_MonthCalendarDayRenderer.cpp"
