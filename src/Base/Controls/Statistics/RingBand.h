#pragma once

#include <QPainterPath>

/// Round displays are drawn in a square of this side and scaled to their size.
inline constexpr double RingSide = 84;

/// The part of a ring between two radii that runs clockwise from 12 o'clock over a share of it in percent.
inline QPainterPath ringBand(double innerRadius, double outerRadius, double percentage)
{
    const QPointF center(RingSide / 2, RingSide / 2);
    const auto circle = [&](double radius) {
        return QRectF(center - QPointF(radius, radius), QSizeF(2 * radius, 2 * radius));
    };
    const double angle = 3.6 * percentage;
    QPainterPath band;
    band.arcMoveTo(circle(outerRadius), 90);
    band.arcTo(circle(outerRadius), 90, -angle);
    band.arcTo(circle(innerRadius), 90 - angle, angle);
    band.closeSubpath();
    return band;
}
