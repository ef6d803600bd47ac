#pragma once

#include "PaintedDisplay.h"

/// A gauge with a needle that sweeps to its value; at 100 a tick takes the needle's place. It runs down the
/// right side and is never mirrored: whoever shows it turns it as it should stand.
class TheoryPercentageHalfRing : public PaintedDisplay
{
    Q_OBJECT
    Q_PROPERTY(double percentage READ percentage WRITE setPercentage NOTIFY percentageChanged)
    QML_ELEMENT

public:
    explicit TheoryPercentageHalfRing(QQuickItem *parent = nullptr);

    /// NaN shows the empty gauge.
    double percentage() const { return m_percentage; }
    void setPercentage(double percentage);

signals:
    void percentageChanged();

protected:
    void paint(QPainter *painter) override;
    bool isMirrored() const override { return false; }

private:
    void updateAnimatedPercentage();
    void paintPointer(QPainter *painter, double position) const;

    double m_percentage = qQNaN();
    /// How far the sweep has come. It never goes back: lower values show at once.
    double m_animatedPercentage = 0;
    double m_pointerOpacity = 1;
    double m_tickOpacity = 0;
};
