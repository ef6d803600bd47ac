#pragma once

#include <QColor>

#include "PaintedDisplay.h"

/// A ring around something. A dashed one tells that the student has missed it.
class SpotRing : public PaintedDisplay
{
    Q_OBJECT
    OBSERVABLE(QColor, color, Color, {}, repaint())
    OBSERVABLE(double, lineWidth, LineWidth, 4, repaint())
    /// Lies below the ring and makes it stand out; transparent without one.
    OBSERVABLE(QColor, groundColor, GroundColor, Qt::transparent, repaint())
    OBSERVABLE(double, groundWidth, GroundWidth, 8, repaint())
    OBSERVABLE(bool, dashed, Dashed, false, repaint())
    QML_ELEMENT

public:
    using PaintedDisplay::PaintedDisplay;

protected:
    void paint(QPainter *painter) override;
    bool isMirrored() const override { return false; }
};
