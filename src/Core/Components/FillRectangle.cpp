/*
 * Paints a rectangle and its border from outlines that one lambda makes at a given distance from
 * the edge, so that fill and border meet on the same line.
 */
#include "FillRectangle.h"

#include "GraphicUtil.h"

#include <QPainter>
#include <QPainterPath>

void FillRectangle::paint(QPainter *painter)
{
    const auto outlineInside = [this](double distance) {
        const QRectF area = boundingRect().adjusted(distance, distance, -distance, -distance);
        // The inner corner shrinks with the distance, which keeps the border equally wide round
        // the bend: radius 10 less border 3 gives 7.
        const double corner = std::max(0.0, radius() - distance);
        QPainterPath path;
        path.setFillRule(Qt::WindingFill);
        path.addRoundedRect(area, corner, corner);
        if (!squareStart() && !squareEnd())
            return path;
        if (squareStart())
            path.addRect(area.adjusted(0, 0, -area.width() / 2, 0));
        if (squareEnd())
            path.addRect(area.adjusted(area.width() / 2, 0, 0, 0));
        // Merges the overlapping shapes into one outline; otherwise dashes would follow their
        // inner edges, and the odd-even border would leave holes.
        return path.simplified();
    };
    if (dashed()) {
        // A pen paints to both sides of its path, so half the width inwards keeps the border
        // inside the element.
        painter->fillPath(outlineInside(borderWidth() / 2), GraphicUtil::brush(fill(), boundingRect()));
        QPen pen(GraphicUtil::brush(borderFill(), boundingRect()), borderWidth(), Qt::SolidLine, Qt::FlatCap);
        pen.setDashPattern({5, 3});
        painter->strokePath(outlineInside(borderWidth() / 2), pen);
        return;
    }
    const QPainterPath inside = outlineInside(borderWidth());
    painter->fillPath(inside, GraphicUtil::brush(fill(), boundingRect()));
    if (borderWidth() > 0) {
        // What lies in both is left out, which is much quicker than to cut one out of the other.
        QPainterPath border = outlineInside(0);
        border.addPath(inside);
        border.setFillRule(Qt::OddEvenFill);
        painter->fillPath(border, GraphicUtil::brush(borderFill(), boundingRect()));
    }
}

#include "moc_FillRectangle.cpp"
