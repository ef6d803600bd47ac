#pragma once

#include <QBrush>
#include <QColor>
#include <QImage>
#include <QVariant>

struct Fill;

/// Helpers for painting.
class GraphicUtil
{
public:
    /// The brush that paints the fill over the rectangle. A fill may also be given as a colour or its name.
    static QBrush brush(const QVariant &fill, const QRectF &rectangle);
    static QBrush brush(const Fill &fill, const QRectF &rectangle);

    /// The one colour that stands for the fill on a flat surface: of a gradient, the end that contrasts more
    /// with what stands on it.
    static QColor flatColor(const Fill &fill);

    /// The grey of things that are not available.
    static QColor gray(const QColor &color);
    static QImage gray(const QImage &image);
};
