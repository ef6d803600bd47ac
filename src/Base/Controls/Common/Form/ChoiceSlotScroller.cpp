/*
 * Adds two buttons to a drum that seek the nearest text, up or down the list, whose hour lies
 * beyond the chosen one.
 */
#include "ChoiceSlotScroller.h"

void ChoiceSlotScroller::partAdded(const SkinPartBase &part)
{
    ChoiceScroller::partAdded(part);
    onClick(part, btnUpHours, [this] { stepHour(-1); });
    onClick(part, btnDownHours, [this] { stepHour(1); });
}

void ChoiceSlotScroller::stepHour(int direction)
{
    const int chosen = chosenIndex();
    if (chosen < 0)
        return;
    // Each text begins with its hour.
    const auto hour = [this](int index) { return QStringView(dataProvider()[index]).left(2).toInt(); };
    // From 09:40 among 09:20, 09:40 and 10:00, forwards stops at 10:00; backwards finds no other
    // hour and stays.
    for (int i = chosen + direction; i >= 0 && i < dataProvider().size(); i += direction) {
        if ((hour(i) - hour(chosen)) * direction > 0)
            return snapTo(i);
    }
}

#include "moc_ChoiceSlotScroller.cpp"
