#pragma once

#include "GuidedResultStatistic.h"

/// The nine steps above the way to go, with the day on which each level will be done.
class GuidedResultStatisticWithForecast : public GuidedResultStatistic
{
    Q_OBJECT
    QML_ELEMENT

public:
    using GuidedResultStatistic::GuidedResultStatistic;

protected:
    void calculateValues() override;
    double stepOffset() const override { return m_forecastHeight; }
    void showLabels() override;

private:
    void showForecast();

    double m_forecastHeight = 0;
};
