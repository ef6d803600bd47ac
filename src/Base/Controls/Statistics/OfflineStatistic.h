#pragma once

#include "LabelledDisplay.h"

/// How many questions may still be answered without the service: ten blocks that empty from the end.
class OfflineStatistic : public LabelledDisplay
{
    Q_OBJECT
    OBSERVABLE(double, borderWeight, BorderWeight, 4, repaint())
    QML_ELEMENT

public:
    explicit OfflineStatistic(QQuickItem *parent = nullptr);

protected:
    void updateLabels() override;
    void paint(QPainter *painter) override;
};
