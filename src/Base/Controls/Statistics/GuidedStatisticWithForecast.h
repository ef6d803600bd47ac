#pragma once

#include "GuidedStatistic.h"

/// The staircase with the days on which its levels will be done, and at its end with the exams that are
/// missing for the green light.
class GuidedStatisticWithForecast : public GuidedStatistic
{
    Q_OBJECT
    QML_ELEMENT

public:
    using GuidedStatistic::GuidedStatistic;

protected:
    void calculateValues() override;
    void drawBackground(QPainter *painter) override;
    double stepOffset() const override { return m_forecastHeight; }
    void showLabels() override;

private:
    bool isNearGreen() const { return progress().completed() && progress().showForecast; }
    void showTrophy();
    void showFlags();
    void showDates();
    void showDateAndDays(int niveau, const QRectF &area);
    void showDate(int niveau, const QRectF &area);

    /// Of the band under the staircase.
    double m_forecastHeight = 0;
};
