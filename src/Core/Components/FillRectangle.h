#pragma once

#include <QVariant>

#include "PaintedDisplay.h"

/// A rectangle with a gradient, a dashed border, or corners on one side only. For one colour and four like
/// corners, Qt's Rectangle is cheaper.
class FillRectangle : public PaintedDisplay
{
    Q_OBJECT
    /// A colour or a fill.
    OBSERVABLE(QVariant, fill, Fill, {}, repaint())
    OBSERVABLE(QVariant, borderFill, BorderFill, {}, repaint())
    OBSERVABLE(qreal, borderWidth, BorderWidth, 0, repaint())
    OBSERVABLE(bool, dashed, Dashed, false, repaint())
    OBSERVABLE(qreal, radius, Radius, 0, repaint())
    /// The side where a line of text starts, or ends, has no round corners.
    OBSERVABLE(bool, squareStart, SquareStart, false, repaint())
    OBSERVABLE(bool, squareEnd, SquareEnd, false, repaint())
    QML_ELEMENT

public:
    using PaintedDisplay::PaintedDisplay;

protected:
    void paint(QPainter *painter) override;
    Look look() const override
    {
        return {{fill(), borderFill(), borderWidth(), dashed(), radius(), squareStart(), squareEnd()}};
    }
};
