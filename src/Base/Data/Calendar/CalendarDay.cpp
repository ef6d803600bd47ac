/*
 * Keeps the entries of one day in order of their start and works out each answer about the day
 * from that list. Nothing derived is stored, so a changed status counts at the next question. An
 * entry's start should be final before addEvent(), since the list is not sorted again.
 */
#include "CalendarDay.h"

#include "DateUtil.h"
#include "StudentScheduleContainer.h"

#include <algorithm>

namespace {

template <typename Condition>
std::shared_ptr<CalendarEventData> find(const CalendarEvents &events, Condition condition)
{
    const auto found = std::ranges::find_if(events, condition);
    return found == events.end() ? nullptr : *found;
}

} // namespace

CalendarDay::CalendarDay(QDate day) : m_day(day.startOfDay()) {}

QString CalendarDay::key() const
{
    return DateUtil::getKey(m_day);
}

void CalendarDay::addEvent(const std::shared_ptr<CalendarEventData> &event)
{
    // The upper bound puts an entry behind those with the same start, so equal ones keep their
    // order of arrival.
    const auto place = std::ranges::upper_bound(m_events, event->startTimestamp(), {},
                                                [](const auto &other) { return other->startTimestamp(); });
    m_events.insert(place, event);
    enqueueDelayedChangeEvent();
}

std::shared_ptr<CalendarEventData> CalendarDay::getEvent(const QString &eventKey) const
{
    return find(m_events, [&](const auto &event) { return event->eventKey() == eventKey; });
}

std::shared_ptr<CalendarEventData> CalendarDay::priorityEvent() const
{
    std::shared_ptr<CalendarEventData> best;
    int bestRank = -1;
    for (const auto &event : m_events) {
        const int rank = StudentScheduleContainer::getStatusRank(event->status());
        // Rank -1 never wins, so a day with nothing but cancelled entries gives null. Among equal
        // ranks the earliest entry stays.
        if (rank > bestRank) {
            best = event;
            bestRank = rank;
        }
    }
    return best;
}

CalendarEvents CalendarDay::exams() const
{
    CalendarEvents exams = m_events;
    exams.removeIf([](const auto &event) { return !event->isExam() || !event->takesPlace(); });
    return exams;
}

bool CalendarDay::isHoliday() const
{
    return std::ranges::any_of(m_events, [](const auto &event) { return event->isHoliday(); });
}

bool CalendarDay::isOccupied(const QDateTime &from, const QDateTime &to) const
{
    return std::ranges::any_of(m_events, [&](const auto &event) { return event->overlaps(from, to); });
}

#include "moc_CalendarDay.cpp"
