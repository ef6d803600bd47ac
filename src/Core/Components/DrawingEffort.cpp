/*
 * Estimates the cost of painting an SVG by letting its renderer paint into an engine that only
 * adds up numbers. One object is both device and engine: state changes arrive in updateState(),
 * and the shapes drawn after them are measured with the transform, pen and brush kept there. The
 * sum is in pixels of edge length, and isSmall() compares it with a limit.
 */
#include "DrawingEffort.h"

#include <QPainter>
#include <QPainterPath>
#include <QSvgRenderer>

#include <cmath>
#include <numeric>

DrawingEffort::DrawingEffort() : QPaintEngine(AllFeatures) {}

bool DrawingEffort::isSmall(QSvgRenderer &drawing)
{
    DrawingEffort effort;
    QPainter painter(&effort);
    // A view box of 200 by 100 is measured at 500 by 250.
    const QSizeF size = drawing.viewBoxF().size().scaled(Size, Size, Qt::KeepAspectRatio);
    drawing.render(&painter, QRectF(QPointF(), size));
    return effort.m_effort <= Most;
}

int DrawingEffort::metric(PaintDeviceMetric metric) const
{
    switch (metric) {
    case PdmWidth:
    case PdmHeight:
        return Size;
    case PdmDpiX:
    case PdmDpiY:
    case PdmPhysicalDpiX:
    case PdmPhysicalDpiY:
        return 96;
    case PdmDevicePixelRatioScaled:
        return int(devicePixelRatioFScale());
    default:
        return 1;
    }
}

void DrawingEffort::updateState(const QPaintEngineState &state)
{
    if (state.state() & DirtyTransform)
        m_transform = state.transform();
    if (state.state() & DirtyPen)
        m_pen = state.pen();
    if (state.state() & DirtyBrush)
        m_isFilled = state.brush().style() != Qt::NoBrush;
}

/// What takes the time is the length of all edges.
void DrawingEffort::drawPath(const QPainterPath &path)
{
    // To measure the rest could take minutes, too.
    if (m_effort > Most)
        return;
    // Curves count by way of their control points, and slants by both axes: a step of (3, 4) adds
    // 7, not 5.
    double length = 0;
    QPointF last;
    for (int i = 0; i < path.elementCount(); ++i) {
        const QPainterPath::Element element = path.elementAt(i);
        const QPointF point = m_transform.map(QPointF(element));
        if (!element.isMoveTo())
            length += (point - last).manhattanLength();
        last = point;
    }
    if (m_isFilled) {
        m_effort += length;
        addArea(path.controlPointRect(), PixelsPerEdge);
    }
    if (m_pen.style() == Qt::NoPen)
        return;
    // A line has two edges, and ends at each corner and each gap.
    const double width = m_pen.widthF() * std::sqrt(std::abs(m_transform.determinant()));
    double pieces = path.elementCount();
    if (const QList<qreal> gaps = m_pen.dashPattern(); !gaps.isEmpty())
        pieces += length * double(gaps.size()) / (width * std::accumulate(gaps.begin(), gaps.end(), 0.0));
    m_effort += 2 * length + 4 * width * pieces;
    addArea(path.controlPointRect(), PixelsPerEdge);
}

void DrawingEffort::drawPolygon(const QPointF *points, int count, PolygonDrawMode)
{
    QPainterPath path;
    path.addPolygon(QPolygonF(QList<QPointF>(points, points + count)));
    drawPath(path);
}

void DrawingEffort::addArea(const QRectF &place, double pixelsPerEdge)
{
    // What lies outside the square costs nothing, so one fill adds at most 500 * 500 / 100 = 2500
    // for its area.
    const QRectF seen = m_transform.mapRect(place) & QRectF(0, 0, Size, Size);
    m_effort += seen.width() * seen.height() / pixelsPerEdge;
}
