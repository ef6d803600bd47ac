/*
 * Computes the stopping distance and paints it over a chart. The draw method stores the curve and
 * the marked point in item coordinates, and paint strokes what was stored.
 */
#include "BreakingDistanceDrawing.h"

#include <QPainter>

namespace {

/// The zero of the chart's axes.
constexpr QPointF Origin(40, 260);

QPointF pointAt(double speed, double distance)
{
    // y grows downwards, so distance is subtracted: 50 km/h and 40 m land at (210, 216).
    return {Origin.x() + 17 * speed / 5, Origin.y() - 44.0 / 40 * distance};
}

} // namespace

double BreakingDistanceDrawing::distance(double speed, bool isWet)
{
    const double tenth = speed / 10;
    // At 50 km/h this is 15 + 25 = 40 m when wet and 15 + 18.75 = 33.75 m when dry.
    return tenth * 3 + tenth * tenth * (isWet ? 1 : 0.75);
}

void BreakingDistanceDrawing::draw(double speed, bool isWet)
{
    m_markedPoint = pointAt(speed, distance(speed, isWet));
    m_curve = {Origin};
    for (int i = 0; i < 120; ++i)
        m_curve += pointAt(i, distance(i, isWet));
    repaint();
    emit drawn();
}

void BreakingDistanceDrawing::paint(QPainter *painter)
{
    painter->setPen(QPen(Qt::black, 1));
    painter->drawPolyline(
        QPolygonF{{Origin.x(), m_markedPoint.y()}, m_markedPoint, {m_markedPoint.x(), Origin.y()}});
    painter->drawPolyline(m_curve);
}

#include "moc_BreakingDistanceDrawing.cpp"
