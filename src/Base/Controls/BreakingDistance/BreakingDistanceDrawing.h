#pragma once

#include "PaintedDisplay.h"

#include <QPolygonF>

/// Lies over the chart of stopping distances: the curve for wet or dry roads, and lines from one speed to its
/// distance.
class BreakingDistanceDrawing : public PaintedDisplay
{
    Q_OBJECT
    /// Where the lines meet.
    Q_PROPERTY(QPointF markedPoint READ markedPoint NOTIFY drawn)
    QML_ELEMENT

public:
    using PaintedDisplay::PaintedDisplay;

    /// Metres until a car stands, from its speed in kilometres an hour.
    static double distance(double speed, bool isWet);

    void draw(double speed, bool isWet);
    QPointF markedPoint() const { return m_markedPoint; }
    const QPolygonF &curve() const { return m_curve; }

signals:
    void drawn();

protected:
    void paint(QPainter *painter) override;
    bool isMirrored() const override { return false; }

private:
    QPointF m_markedPoint;
    QPolygonF m_curve;
};
