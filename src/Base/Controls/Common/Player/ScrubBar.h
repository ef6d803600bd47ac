#pragma once

#include "HSlider.h"

/// A slider that also shows how much of a film or recording is there already.
class ScrubBar : public HSlider
{
    Q_OBJECT
    /// The value up to which it has loaded.
    OBSERVABLE(double, loadedRangeEnd, LoadedRangeEnd, 0)
    /// The values are seconds.
    OBSERVABLE(bool, showsTime, ShowsTime, false)
    QML_ELEMENT

public:
    using HSlider::HSlider;

    /// What the student is told of a value while dragging.
    Q_INVOKABLE QString dataTipText(double value) const;

    /// Minutes and seconds, from an hour on with hours; "--:--" for NaN.
    static QString timeText(double seconds);
};
