/*
 * Offers the calendar's free times as texts in one drum and finds the chosen time again by its
 * place in the list. The list is read from the session data on each call, so an index only fits
 * while the drum was filled from that same list.
 */
#include "TimeSlotSelector.h"

#include "FrameClock.h"
#include "SessionData.h"
#include "TimeTableContainer.h"

#include <algorithm>

namespace {

const TimeTableSlots &freeTimes()
{
    return SessionData::timeTableData().timeTableSlotList();
}

} // namespace

void TimeSlotSelector::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    if (part == slotScroller)
        connect(slotScroller, &ChoiceScroller::selectedItemChanged, this, &TimeSlotSelector::change);
}

void TimeSlotSelector::updateSlotList(int hours, int minutes)
{
    if (!slotScroller)
        return;
    QStringList texts;
    for (const auto &freeTime : freeTimes())
        texts.append(freeTime->selectorText());
    slotScroller->setDataProvider(texts);
    slotScroller->setShowDataProvider(!texts.isEmpty());
    setShowDataProviderOverlay(!texts.isEmpty());
    // The choice is left to a later call, and the target travels as minutes since midnight: 9:30
    // goes as 570.
    FrameClock::instance().callLater(this, [this, target = hours * 60 + minutes] { selectNearest(target); });
}

void TimeSlotSelector::selectNearest(int minutes)
{
    const auto distance = [minutes](const auto &freeTime) {
        const QTime time = freeTime->timestamp().time();
        return std::abs(minutes - (time.hour() * 60 + time.minute()));
    };
    // Of two times equally near, the first in the list wins.
    const auto nearest = std::ranges::min_element(freeTimes(), {}, distance);
    if (!slotScroller || nearest == freeTimes().end())
        return;
    const QString text = (*nearest)->selectorText();
    slotScroller->setSelectedItem(text);
    // The same time may have had another place in the last list.
    slotScroller->scrollToItem(text);
}

QTime TimeSlotSelector::selectedTime() const
{
    // With -1, value() returns an empty pointer, which ends as 0:00.
    const auto freeTime = freeTimes().value(selectedIndex());
    return freeTime ? freeTime->timestamp().time() : QTime(0, 0);
}

#include "moc_TimeSlotSelector.cpp"
