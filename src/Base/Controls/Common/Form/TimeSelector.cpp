/*
 * Fills two drums with two-digit texts and reads the chosen time back from those same texts. Hours
 * run from startHour up to but not including endHour, minutes from 00 to 55, and a new choice in
 * either drum is passed on as change(). A time given to update() is turned into the same kind of
 * text, so that it can match an entry.
 */
#include "TimeSelector.h"

#include "StringUtil.h"

namespace {

constexpr int MinuteStep = 5;

QStringList twoDigits(int first, int end, int step = 1)
{
    QStringList texts;
    for (int value = first; value < end; value += step)
        texts.append(StringUtil::addLeadingZero(value, 2));
    return texts;
}

} // namespace

void TimeSelector::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    if (part == hourScroller) {
        connect(hourScroller, &ChoiceScroller::selectedItemChanged, this, &TimeSelector::change);
        showHours();
    } else if (part == minuteScroller) {
        connect(minuteScroller, &ChoiceScroller::selectedItemChanged, this, &TimeSelector::change);
        minuteScroller->setDataProvider(twoDigits(0, 60, MinuteStep));
    }
}

void TimeSelector::showHours()
{
    if (hourScroller)
        hourScroller->setDataProvider(twoDigits(startHour(), endHour()));
}

int TimeSelector::hours() const
{
    return hourScroller ? hourScroller->selectedItem().toInt() : 0;
}

int TimeSelector::minutes() const
{
    return minuteScroller ? minuteScroller->selectedItem().toInt() : 0;
}

void TimeSelector::update(int hours, int minutes)
{
    if (hourScroller)
        hourScroller->setSelectedItem(StringUtil::addLeadingZero(hours, 2));
    // Integer division rounds down to an entry that the drum offers: 58 / 5 * 5 gives 55.
    if (minuteScroller)
        minuteScroller->setSelectedItem(StringUtil::addLeadingZero(minutes / MinuteStep * MinuteStep, 2));
}

#include "moc_TimeSelector.cpp"
