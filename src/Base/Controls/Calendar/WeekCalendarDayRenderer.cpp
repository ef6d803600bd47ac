#include "WeekCalendarDayRenderer.h"

#include "Accessors.h"
#include "CalendarStyleConfig.h"
#include "DateUtil.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "Log4Flex.h"
#include "ManagementStatusContainer.h"
#include "MonthCalendarDay.h"
#include "NewRequestBox.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "StudentScheduleContainer.h"
#include "TimeTableContainer.h"

#include <algorithm>
#include <cmath>

using namespace Qt::StringLiterals;

namespace {

constexpr double MinuteHeight = WeekCalendarDayRenderer::ELEMENT_HEIGHT / 30.0;

double placeOf(QTime time)
{
    return (time.hour() * 60 + time.minute()) * MinuteHeight;
}

const MonthCalendarDay *dayOf(const ItemRenderer &row)
{
    // The item keeps it.
    return row.data().value<std::shared_ptr<MonthCalendarDay>>().get();
}

} // namespace

WeekCalendarDayTimeRenderer::WeekCalendarDayTimeRenderer(QQuickItem *parent) : ItemRenderer(parent)
{
    setInteractive(false);
}

// The heading

WeekCalendarDayTitleRenderer::WeekCalendarDayTitleRenderer(QQuickItem *parent) : ItemRenderer(parent)
{
    setInteractive(false);
}

const MonthCalendarDay *WeekCalendarDayTitleRenderer::day() const
{
    return dayOf(*this);
}

bool WeekCalendarDayTitleRenderer::isToday() const
{
    return day() && day()->isToday();
}

bool WeekCalendarDayTitleRenderer::hasExam() const
{
    return day() && day()->hasExam();
}

QString WeekCalendarDayTitleRenderer::weekday() const
{
    return day() ? SessionData::stringTable().getShortWeekdayString(day()->timestamp()) : QString();
}

QString WeekCalendarDayTitleRenderer::numberText() const
{
    return day() ? day()->toString() : QString();
}

QString WeekCalendarDayTitleRenderer::examText() const
{
    return day() ? day()->examString() : QString();
}

QColor WeekCalendarDayTitleRenderer::textColor() const
{
    const CalendarStyleConfig &styles = CalendarStyleConfig::instance();
    if (!day())
        return Qt::transparent;
    return QColor::fromRgb(day()->day() == 0 || day()->isHoliday() ? styles.holidayFontColor
                           : day()->isToday()                      ? styles.currentDayFontColor
                                                                   : styles.headerFontColor);
}

// The column

WeekCalendarDayRenderer::WeekCalendarDayRenderer(QQuickItem *parent) : ItemRenderer(parent)
{
    connect(this, &PushButton::pressed, this, [this] { m_pressed = 0; });
}

const MonthCalendarDay *WeekCalendarDayRenderer::day() const
{
    return dayOf(*this);
}

bool WeekCalendarDayRenderer::isToday() const
{
    return day() && day()->isToday();
}

void WeekCalendarDayRenderer::enterScreen()
{
    ItemRenderer::enterScreen();
    subscribe(&SessionData::studentScheduleData(), &StudentScheduleContainer::change, this,
              &WeekCalendarDayRenderer::showDay);
    subscribe(&SessionData::timeTableData(), &TimeTableContainer::change, this,
              &WeekCalendarDayRenderer::showDay);
}

QString WeekCalendarDayRenderer::accessibleRemark() const
{
    QStringList times;
    for (const QVariant &free : m_freeTimes) {
        const double top = free.toMap().value(u"top"_s).toDouble();
        const double height = free.toMap().value(u"height"_s).toDouble();
        const auto time = [this](double place) {
            return DateUtil::addMinutes(day()->timestamp(), std::round(place / MinuteHeight));
        };
        times += SessionData::stringTable().getTimeRangeString(time(top), time(top + height));
    }
    return times.isEmpty() ? QString() : getText(u"Access.FreeTimes"_s, times.join(u", "_s));
}

void WeekCalendarDayRenderer::showDay()
{
    m_freeTimes.clear();
    m_appointments.clear();
    if (!day())
        return;
    StudentScheduleContainer &schedule = SessionData::studentScheduleData();
    const StringTableContainer &texts = SessionData::stringTable();
    setAccessibleName(texts.getLongDateString(day()->timestamp()));

    const auto free = SessionData::timeTableData().getDay(day()->dayKey());
    const auto calendar = SessionData::managementStatus().activeCalendar();
    if (free && schedule.newLessonsAllowedForCalendar(calendar.get()) && !schedule.maxLessonsReached() &&
        free->date() < schedule.maxUpfrontDate()) {
        const QDateTime earliest = DateUtil::addMinutes(DateUtil::now(), schedule.minHoursUpfront() * 60);
        double end = -1;
        for (const auto &slot : free->timeTableSlotList()) {
            if (slot->timestamp() < earliest)
                continue;
            const double top = placeOf(slot->timestamp().time());
            const double bottom = top + slot->durations().last().toDouble() * MinuteHeight;
            // The times mostly overlap, and look like one.
            const bool goesOn = !m_freeTimes.isEmpty() && top <= end &&
                                top >= m_freeTimes.last().toMap().value(u"top"_s).toDouble();
            const double start = goesOn ? m_freeTimes.takeLast().toMap().value(u"top"_s).toDouble() : top;
            end = goesOn ? std::max(end, bottom) : bottom;
            m_freeTimes.append(QVariantMap{{u"top"_s, start}, {u"height"_s, end - start}});
        }
    }

    const auto own = schedule.getDay(day()->dayKey());
    for (const auto &event : own ? own->events() : CalendarEvents()) {
        if (event->isExam() || event->isHoliday())
            continue;
        m_appointments.append(
            QVariantMap{{u"top"_s, placeOf(event->startTimestamp().time())},
                        {u"height"_s, event->durationInMinutes() * MinuteHeight},
                        {u"color"_s, QColor::fromRgb(event->statusColor())},
                        // White can be read on red only.
                        {u"fontColor"_s, event->isCancelled() ? QColor(Qt::white) : QColor(0x1F, 0x1F, 0x1F)},
                        {u"text"_s, texts.getTimeRangeString(event->startTimestamp(), event->endTimestamp()) +
                                        u'\n' + texts.getCalendarStatusLabel(event->status())},
                        {u"shortText"_s, texts.getShortTimeString(event->startTimestamp()) + u'\n' +
                                             texts.getCalendarStatusLabel(event->status())},
                        {u"isSimulator"_s, event->isSimulator()}});
    }
    updateAccessible();
    emit dayChanged();
}

std::shared_ptr<CalendarEventData> WeekCalendarDayRenderer::appointmentAt(const QDateTime &time) const
{
    const auto own = SessionData::studentScheduleData().getDay(day()->dayKey());
    if (!own)
        return nullptr;
    const auto found = std::ranges::find_if(own->events(), [&](const auto &event) {
        return !event->isCancelled() && !event->isExam() && !event->isHoliday() &&
               event->overlaps(time, time);
    });
    return found == own->events().end() ? nullptr : *found;
}

void WeekCalendarDayRenderer::mousePressEvent(QMouseEvent *event)
{
    ItemRenderer::mousePressEvent(event);
    m_pressed = event->position().y();
}

void WeekCalendarDayRenderer::onMouseClick()
{
    if (!day())
        return;
    const int minutes = std::clamp(int(m_pressed / MinuteHeight), 0, 24 * 60 - 1);
    const QDateTime time = DateUtil::localTime(day()->timestamp().date(), QTime(minutes / 60, minutes % 60));
    if (Log4Flex::isDebugLogEnabled)
        Log4Flex::debug(SessionData::stringTable().getMediumDateTimeString(time));
    if (const auto event = appointmentAt(time))
        screen().showPopUp(u"RequestInfoBox"_s, {{u"event"_s, QVariant::fromValue(event)}});
    else
        NewRequestBox::open(time);
}

#include "moc_WeekCalendarDayRenderer.cpp"
