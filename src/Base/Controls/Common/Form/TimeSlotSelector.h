#pragma once

#include "ChoiceSlotScroller.h"

/// Chooses one of the instructor's free start times of a day.
class TimeSlotSelector : public SkinnedComponent
{
    Q_OBJECT
    /// There are start times to choose from.
    OBSERVABLE(bool, showDataProviderOverlay, ShowDataProviderOverlay, false)
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

    /// Offers what the instructor's calendar lists now, and soon chooses what is nearest to that time.
    Q_INVOKABLE void updateSlotList(int hours, int minutes);

    /// The place of the choice in the list of the calendar; -1 while there is none.
    int selectedIndex() const { return slotScroller ? slotScroller->selectedItemIndex() : -1; }
    // 0 while nothing is chosen
    int hours() const { return selectedTime().hour(); }
    int minutes() const { return selectedTime().minute(); }

signals:
    void change();

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<ChoiceSlotScroller> slotScroller{this, "slotScroller", SkinPartBase::Required};

private:
    QTime selectedTime() const;
    void selectNearest(int minutes);
};
