#include "WeekCalendarDayRenderer.h"

#include "Accessors.h"
#include "AttachedObject.h"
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

/// Where an appointment stands in the column of a day.
struct Place
{
    std::shared_ptr<CalendarEventData> event;
    double top;
    double bottom;
    int lane = 0;
    int laneCount = 1;
};

Place placeOn(QDate day, const std::shared_ptr<CalendarEventData> &event)
{
    constexpr double Midnight = WeekCalendarDayRenderer::TOTAL_HEIGHT;
    constexpr double Least = WeekCalendarDayRenderer::MINIMUM_HEIGHT;
    // Overnight it goes on in the column of the next day.
    const double start = event->startTimestamp().date() < day ? 0 : placeOf(event->startTimestamp().time());
    const double end = event->endTimestamp().date() > day ? Midnight : placeOf(event->endTimestamp().time());
    const double top = std::min(start, Midnight - Least);
    return {event, top, std::max(end, top + Least)};
}

/// Gives those that overlap, if only through others, lanes of the same width. They are in the order of their
/// beginnings.
void spread(QList<Place> &places)
{
    qsizetype first = 0;
    /// Where each lane is free again.
    QList<double> ends;
    const auto endGroup = [&](qsizetype next) {
        for (; first < next; ++first)
            places[first].laneCount = int(ends.size());
        ends.clear();
    };
    for (qsizetype i = 0; i < places.size(); ++i) {
        Place &place = places[i];
        const auto isFree = [&place](double end) { return end <= place.top; };
        if (std::ranges::all_of(ends, isFree))
            endGroup(i);
        place.lane = int(std::ranges::find_if(ends, isFree) - ends.begin());
        if (place.lane == ends.size())
            ends.append(0);
        ends[place.lane] = place.bottom;
    }
    endGroup(places.size());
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
    connect(this, &PushButton::pressed, this, [this] { m_pressed.reset(); });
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
    const StudentScheduleContainer &schedule = SessionData::studentScheduleData();
    setAccessibleName(SessionData::stringTable().getLongDateString(day()->timestamp()));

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

    placeAppointments();
    updateAccessible();
    emit dayChanged();
}

void WeekCalendarDayRenderer::placeAppointments()
{
    const QDate date = day()->timestamp().date();
    QList<Place> places;
    for (const auto &event : SessionData::studentScheduleData().eventsOn(date)) {
        if (!event->isExam() && !event->isHoliday())
            places.append(placeOn(date, event));
    }
    spread(places);
    const StringTableContainer &texts = SessionData::stringTable();
    for (const auto &[event, top, bottom, lane, laneCount] : std::as_const(places)) {
        m_appointments.append(QVariantMap{
            {u"event"_s, QVariant::fromValue(event)},
            {u"top"_s, top},
            {u"height"_s, bottom - top},
            {u"left"_s, double(lane) / laneCount},
            {u"width"_s, 1.0 / laneCount},
            {u"color"_s, QColor::fromRgb(event->statusColor())},
            // White can be read on red only.
            {u"fontColor"_s, event->isCancelled() ? QColor(Qt::white) : QColor(0x1F, 0x1F, 0x1F)},
            {u"begin"_s, texts.getShortTimeString(event->startTimestamp())},
            {u"times"_s, texts.getTimeRangeString(event->startTimestamp(), event->endTimestamp())},
            {u"status"_s, texts.getCalendarStatusLabel(event->status())},
            {u"isSimulator"_s, event->isSimulator()}});
    }
}

std::shared_ptr<CalendarEventData> WeekCalendarDayRenderer::appointmentAt(const QPointF &point) const
{
    const bool isMirrored = layoutMirroringObject(skin())->property("enabled").toBool();
    const double share = (isMirrored ? width() - point.x() : point.x()) / width();
    for (const QVariant &item : m_appointments) {
        const QVariantMap appointment = item.toMap();
        const auto number = [&](const QString &name) { return appointment[name].toDouble(); };
        const QRectF place(number(u"left"_s), number(u"top"_s), number(u"width"_s), number(u"height"_s));
        if (place.contains(share, point.y()))
            return appointment[u"event"_s].value<std::shared_ptr<CalendarEventData>>();
    }
    return nullptr;
}

void WeekCalendarDayRenderer::mousePressEvent(QMouseEvent *event)
{
    ItemRenderer::mousePressEvent(event);
    m_pressed = event->position();
}

void WeekCalendarDayRenderer::onMouseClick()
{
    if (!day())
        return;
    if (const auto event = m_pressed ? appointmentAt(*m_pressed) : nullptr) {
        screen().showPopUp(u"RequestInfoBox"_s, {{u"event"_s, QVariant::fromValue(event)}});
        return;
    }
    const int minutes = m_pressed ? std::clamp(int(m_pressed->y() / MinuteHeight), 0, 24 * 60 - 1) : 0;
    const QDateTime time = DateUtil::localTime(day()->timestamp().date(), QTime(minutes / 60, minutes % 60));
    if (Log4Flex::isDebugLogEnabled)
        Log4Flex::debug(SessionData::stringTable().getMediumDateTimeString(time));
    NewRequestBox::open(time);
}

#include "moc_WeekCalendarDayRenderer.cpp"
