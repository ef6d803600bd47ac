/*
 * Paints a frame, a groove and up to four layers that all start at the same end of the groove. The
 * getters of the base class tell where each layer ends, not how large its share is. paint()
 * therefore goes from the farthest end to the nearest, and each layer covers the beginning of
 * those before it. Changes of the theme, of the shares or of the look ask for a repaint.
 */
#include "PercentageBar.h"

#include "FlashShaderUtil.h"
#include "GraphicUtil.h"
#include "Guide.h"
#include "Theme.h"

#include <QPainter>
#include <QPainterPath>

using namespace Qt::StringLiterals;

namespace {

/// Colours the inside along all four edges, weaker with each step away from them.
void paintInnerGlow(QPainter *painter, const QRectF &area, QColor color, int reach)
{
    const float opacity = color.alphaF();
    for (int i = 0; i < reach; ++i) {
        const QRectF outer = area.adjusted(i, i, -i, -i);
        if (outer.width() <= 0 || outer.height() <= 0)
            return;
        // Two rectangles in one path leave just the frame between them, since a path is filled by
        // the odd-even rule. With a reach of 3 the frames get the whole, two thirds and one third
        // of the opacity.
        QPainterPath ring;
        ring.addRect(outer);
        ring.addRect(outer.adjusted(1, 1, -1, -1) & outer);
        color.setAlphaF(opacity * float(reach - i) / float(reach));
        painter->fillPath(ring, color);
    }
}

} // namespace

PercentageBar::PercentageBar(QQuickItem *parent) : PercentageDisplayBase(parent)
{
    connect(&Theme::instance(), &Theme::changed, this, &PercentageBar::repaint);
    setImplicitSize(8 * Guide::instance().barHeight(), Guide::instance().barHeight());
}

void PercentageBar::paint(QPainter *painter)
{
    const Theme &theme = Theme::instance();
    const QRectF bar = boundingRect();
    const QRectF area = bar.adjusted(borderWeight(), borderWeight(), -borderWeight(), -borderWeight());
    painter->fillRect(bar, theme.color(u"percentageBorder"_s));
    painter->fillRect(bar.adjusted(1, 1, -1, -1), theme.color(u"percentageBackground"_s));
    // A border that takes up the whole bar leaves no groove to paint.
    if (!area.isValid())
        return;

    painter->fillRect(area, theme.color(u"percentageGroove"_s));
    if (enableShaderFilter()) {
        const QRgb hatching = theme.color(u"percentageGrooveShader"_s).rgb();
        painter->fillRect(area, GraphicUtil::brush(FlashShaderUtil::createShaderFilter(hatching), area));
    }
    // Light falls from above into the groove.
    QLinearGradient shadow(area.topLeft(), area.topLeft() + QPointF(0, 4));
    // Beyond its 4 pixels the gradient goes on with its last colour, which is transparent, so the
    // rest of the groove stays as it is.
    shadow.setColorAt(0, QColor(0, 0, 0, 84));
    shadow.setColorAt(1, Qt::transparent);
    painter->fillRect(area, shadow);

    // The order matters. With 50 right, 20 wrong, 10 open and 20 unanswered the layers end at 100,
    // 80, 70 and 50; the other way round the first would hide the rest.
    paintLayer(painter, area, unansweredPercentage(), u"percentageUnansweredIndicator"_s);
    paintLayer(painter, area, openPercentage(), u"percentageOpenIndicator"_s);
    paintLayer(painter, area, wrongPercentage(), u"percentageWrongIndicator"_s);
    paintLayer(painter, area, correctPercentage(), u"percentageCorrectIndicator"_s);
}

void PercentageBar::paintLayer(QPainter *painter, const QRectF &area, double end,
                               const QString &indicator) const
{
    if (qIsNaN(end) || end <= 0)
        return;
    // The right answers come back as they were set, without the bounds of the other layers, so the
    // end is limited here.
    const double share = qMin(end, 100.0) / 100;
    QRectF layer = area;
    // Moving the top keeps the bottom in place, so the layer grows upwards.
    if (drawVertical())
        layer.setTop(area.bottom() - area.height() * share);
    else
        layer.setWidth(area.width() * share);
    const Theme &theme = Theme::instance();
    painter->fillRect(layer, theme.color(indicator));
    if (enableGlowFilters()) {
        paintInnerGlow(painter, layer, theme.color(indicator + "Glow"_L1), 3);
        paintInnerGlow(painter, layer, theme.color(indicator + "BorderGlow"_L1), 1);
    }
}

#include "moc_PercentageBar.cpp"
