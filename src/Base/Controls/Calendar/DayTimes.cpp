/*
 * Paints a day's column into an image one pixel wide, which the scene graph stretches over the
 * item's width. The image is as high as the item in device pixels, so that lines fall on whole
 * pixels.
 */
#include "DayTimes.h"

#include "WeekCalendarDayRenderer.h"

#include <QPainter>
#include <QQuickWindow>
#include <QSGImageNode>

#include <cmath>

using namespace Qt::StringLiterals;

DayTimes::DayTimes(QQuickItem *parent) : QQuickItem(parent)
{
    setFlag(ItemHasContents);
}

void DayTimes::itemChange(ItemChange change, const ItemChangeData &value)
{
    QQuickItem::itemChange(change, value);
    // At another scale, lines would be missing.
    m_scale.follow(this, change);
}

QSGNode *DayTimes::updatePaintNode(QSGNode *oldNode, UpdatePaintNodeData *)
{
    const QTransform toScene = itemTransform(nullptr, nullptr);
    const double scale = std::hypot(toScene.m21(), toScene.m22()) * window()->effectiveDevicePixelRatio();
    QImage strip(1, std::max(1, int(std::ceil(height() * scale))), QImage::Format_RGB32);
    strip.fill(color());
    QPainter painter(&strip);
    const auto fill = [&](double top, double height, const QColor &fillColor) {
        const int start = qRound(top * scale);
        // Both edges are rounded rather than the height, so adjoining areas meet without a gap. At
        // scale 1.5, top 10 and height 4 fill rows 15 to 20. Even the thinnest line keeps one
        // pixel.
        painter.fillRect(0, start, 1, std::max(1, qRound((top + height) * scale) - start), fillColor);
    };
    for (const QVariant &time : freeTimes()) {
        const QVariantMap place = time.toMap();
        fill(place.value(u"top"_s).toDouble(), place.value(u"height"_s).toDouble(), freeColor());
    }
    // Each line ends the row above it or starts there; every second one is two units thick.
    for (int i = 1; i < WeekCalendarDayRenderer::ELEMENT_COUNT; ++i)
        fill(i * WeekCalendarDayRenderer::ELEMENT_HEIGHT - 1, i % 2 ? 1 : 2, lineColor());
    painter.end();

    auto *node = static_cast<QSGImageNode *>(oldNode);
    if (!node) {
        node = window()->createImageNode();
        // The node deletes its old texture when it gets a new one, so repainting does not pile
        // them up.
        node->setOwnsTexture(true);
        node->setFiltering(QSGTexture::Nearest);
    }
    node->setTexture(window()->createTextureFromImage(strip));
    // Uses the strip's rounded-up height, not the item's, to keep one image row per device pixel.
    node->setRect(0, 0, width(), strip.height() / scale);
    return node;
}

#include "moc_DayTimes.cpp"
