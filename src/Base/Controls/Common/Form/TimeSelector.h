#pragma once

#include "ChoiceScroller.h"

/// A drum of hours beside one of minutes, in steps of five.
class TimeSelector : public SkinnedComponent
{
    Q_OBJECT
    OBSERVABLE(int, startHour, StartHour, 0, showHours())
    /// The first hour that is not offered.
    OBSERVABLE(int, endHour, EndHour, 24, showHours())
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

    // 0 while nothing is chosen
    int hours() const;
    int minutes() const;
    Q_INVOKABLE void update(int hours, int minutes);

signals:
    /// Once for each drum.
    void change();

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<ChoiceScroller> hourScroller{this, "hourScroller", SkinPartBase::Required};
    SkinPart<ChoiceScroller> minuteScroller{this, "minuteScroller", SkinPartBase::Required};

private:
    void showHours();
};
