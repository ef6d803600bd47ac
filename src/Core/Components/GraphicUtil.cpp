/*
 * Turns fills into brushes for a given rectangle, picks one plain colour to stand for a gradient,
 * and makes colours and pictures grey. Entries of a fill become QColors in toColor(), and
 * luminance() decides which of them is darker.
 */
#include "GraphicUtil.h"

#include "Fill.h"

#include <QtMath>

namespace {

QColor toColor(const Fill::Entry &entry)
{
    QColor color = QColor::fromRgb(entry.color);
    color.setAlphaF(float(entry.alpha));
    return color;
}

double luminance(const QColor &color)
{
    // Undoes the sRGB curve, since the weights below hold for linear light only.
    const auto linear = [](double channel) {
        return channel <= 0.04045 ? channel / 12.92 : std::pow((channel + 0.055) / 1.055, 2.4);
    };
    return 0.2126 * linear(color.redF()) + 0.7152 * linear(color.greenF()) + 0.0722 * linear(color.blueF());
}

} // namespace

QBrush GraphicUtil::brush(const QVariant &fill, const QRectF &rectangle)
{
    // Whatever is not a Fill is read as a colour.
    if (fill.metaType() == QMetaType::fromType<Fill>())
        return brush(fill.value<Fill>(), rectangle);
    return fill.value<QColor>();
}

QBrush GraphicUtil::brush(const Fill &fill, const QRectF &rectangle)
{
    if (fill.entries.isEmpty())
        return Qt::NoBrush;
    if (fill.type == Fill::Type::Solid)
        return toColor(fill.entries.first());
    if (fill.type == Fill::Type::Hatching)
        return QBrush(toColor(fill.entries.first()), Qt::BDiagPattern);

    QGradientStops stops;
    for (const Fill::Entry &entry : fill.entries)
        stops.emplaceBack(entry.ratio, toColor(entry));
    const double angle = qDegreesToRadians(fill.rotation);
    const QPointF half(rectangle.width() / 2, rectangle.height() / 2);
    if (fill.type == Fill::Type::Linear) {
        // At 0 degrees the gradient runs from the left edge to the right, at 90 from top to
        // bottom. At 45 in a rectangle of 200 by 100, it reaches about (71, 35) to either side of
        // the centre.
        const QPointF way(half.x() * std::cos(angle), half.y() * std::sin(angle));
        QLinearGradient gradient(rectangle.center() - way, rectangle.center() + way);
        gradient.setStops(stops);
        return gradient;
    }
    // QRadialGradient knows circles only, so a unit circle is stretched by the brush's transform:
    // 200 by 100 gives an ellipse with half axes of 100 and 50.
    QRadialGradient gradient(0, 0, 1);
    gradient.setStops(stops);
    QBrush brush(gradient);
    brush.setTransform(QTransform::fromTranslate(rectangle.center().x(), rectangle.center().y())
                           .scale(half.x(), half.y())
                           .rotate(fill.rotation));
    return brush;
}

QColor GraphicUtil::flatColor(const Fill &fill)
{
    if (fill.entries.isEmpty())
        return Qt::transparent;
    // Only the two extremes count, not the ratios or alpha. Black and white average 0.5, above
    // 0.3, so white is returned.
    QColor darkest = toColor(fill.entries.first());
    QColor lightest = darkest;
    for (const Fill::Entry &entry : fill.entries) {
        const QColor color = toColor(entry);
        if (luminance(color) < luminance(darkest))
            darkest = color;
        if (luminance(color) > luminance(lightest))
            lightest = color;
    }
    // On greys and light colours stand dark things, on strong colours white ones.
    return (luminance(darkest) + luminance(lightest)) / 2 > 0.3 ? lightest : darkest;
}

QColor GraphicUtil::gray(const QColor &color)
{
    // The weights add up to 1, so white stays white; alpha is kept.
    const float gray = 0.2225f * color.redF() + 0.7169f * color.greenF() + 0.0606f * color.blueF();
    return QColor::fromRgbF(gray, gray, gray, color.alphaF());
}

QImage GraphicUtil::gray(const QImage &image)
{
    // Works on a copy, so the given image stays as it was. The weighted mean never exceeds the
    // largest channel, so grey stays within alpha, as premultiplied pixels need.
    QImage result = image.convertToFormat(QImage::Format_ARGB32_Premultiplied);
    for (int y = 0; y < result.height(); ++y) {
        auto *line = reinterpret_cast<QRgb *>(result.scanLine(y));
        for (int x = 0; x < result.width(); ++x) {
            const QRgb pixel = line[x];
            const int gray = qRound(0.2225 * qRed(pixel) + 0.7169 * qGreen(pixel) + 0.0606 * qBlue(pixel));
            line[x] = qRgba(gray, gray, gray, qAlpha(pixel));
        }
    }
    return result;
}
