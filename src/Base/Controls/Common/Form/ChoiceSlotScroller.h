#pragma once

#include "ChoiceScroller.h"

/// A drum of free start times. Its own buttons step from one to the next, two more from hour to hour.
class ChoiceSlotScroller : public ChoiceScroller
{
    Q_OBJECT
    /// There are start times to show.
    OBSERVABLE(bool, showDataProvider, ShowDataProvider, true)
    QML_ELEMENT

public:
    using ChoiceScroller::ChoiceScroller;

    /// -1 while the choice is not among the texts.
    int selectedItemIndex() const { return chosenIndex(); }

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<IconButton> btnUpHours{this, "btnUpHours", SkinPartBase::Required};
    SkinPart<IconButton> btnDownHours{this, "btnDownHours", SkinPartBase::Required};

private:
    void stepHour(int direction);
};
