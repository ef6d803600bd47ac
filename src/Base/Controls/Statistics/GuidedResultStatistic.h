#pragma once

#include "GuidedStatistic.h"

/// The nine steps alone, with a tick on the one that was just finished. The tick may stand above the upper
/// edge.
class GuidedResultStatistic : public GuidedStatistic
{
    Q_OBJECT
    QML_ELEMENT

public:
    using GuidedStatistic::GuidedStatistic;

protected:
    void calculateValues() override;
    void drawChildren(QPainter *painter) override;
    void drawStep(QPainter *painter, const QRectF &step, double percentage) override;
    void showLabels() override;
};
