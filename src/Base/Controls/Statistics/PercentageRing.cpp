/*
 * Paints the shares as arcs in a square of RingSide, which is scaled to the item. As in a bar, the
 * arcs start at one point and are painted from the longest to the shortest, so that the right
 * answers lie on top. The unanswered share gets no arc: there the groove remains visible. Colours
 * come from the item's own properties or, where those are invalid, from the theme.
 */
#include "PercentageRing.h"

#include "RingBand.h"
#include "Theme.h"

#include <QPainter>

using namespace Qt::StringLiterals;

namespace {

constexpr double InnerRadius = 28;

QColor orTheme(const QColor &own, const QString &name)
{
    return own.isValid() ? own : Theme::instance().color(name);
}

/// Colours the inside along the edge, weaker with each step away from it.
void paintInnerGlow(QPainter *painter, const QPainterPath &shape, QColor color, int reach)
{
    // Pens of width 2, 4 and 6 run along the edge, and the clip keeps their inner halves. All
    // three overlap next to the edge, but only the widest gets 3 deep, so each carries a third of
    // the opacity.
    color.setAlphaF(color.alphaF() / float(reach));
    painter->save();
    painter->setClipPath(shape, Qt::IntersectClip);
    for (int i = 1; i <= reach; ++i)
        painter->strokePath(shape, QPen(color, 2 * i));
    painter->restore();
}

} // namespace

PercentageRing::PercentageRing(QQuickItem *parent) : PercentageDisplayBase(parent)
{
    connect(&Theme::instance(), &Theme::changed, this, &PercentageRing::repaint);
    setImplicitSize(RingSide, RingSide);
}

void PercentageRing::paint(QPainter *painter)
{
    // Width and height are scaled apart, so an item that is not square shows an ellipse.
    painter->scale(width() / RingSide, height() / RingSide);
    const QPointF center(RingSide / 2, RingSide / 2);
    const Theme &theme = Theme::instance();
    if (showBorder()) {
        painter->setBrush(theme.color(u"percentageBackground"_s));
        painter->setPen(QPen(theme.color(u"percentageBorder"_s), 1));
        // With half of the pen's width the rim reaches 42, which is half of RingSide, and is not
        // cut off.
        painter->drawEllipse(center, 41.5, 41.5);
    }
    painter->setPen(Qt::NoPen);
    painter->setBrush(orTheme(innerBackgroundColor(), u"percentageInnerBackground"_s));
    painter->drawEllipse(center, InnerRadius, InnerRadius);

    const QPainterPath groove = ringBand(InnerRadius, outerRadius(), 100);
    painter->fillPath(groove, theme.color(u"percentageGroove"_s));
    paintInnerGlow(painter, groove, QColor(0, 0, 0, 84), 3);

    paintArc(painter, openPercentage(), u"percentageOpenIndicator"_s,
             {openIndicatorColor(), openIndicatorGlowColor(), openIndicatorBorderGlowColor()});
    paintArc(painter, wrongPercentage(), u"percentageWrongIndicator"_s,
             {wrongIndicatorColor(), wrongIndicatorGlowColor(), wrongIndicatorBorderGlowColor()});
    paintArc(painter, correctPercentage(), u"percentageCorrectIndicator"_s,
             {correctIndicatorColor(), correctIndicatorGlowColor(), correctIndicatorBorderGlowColor()});
}

void PercentageRing::paintArc(QPainter *painter, double end, const QString &indicator,
                              const ArcColors &own) const
{
    if (qIsNaN(end) || end <= 0)
        return;
    // wrongPercentage() and openPercentage() are bounded already, correctPercentage() is not; more
    // than 100 would run on past the full circle.
    const QPainterPath arc = ringBand(InnerRadius, outerRadius(), qMin(end, 100.0));
    painter->fillPath(arc, orTheme(own.fill, indicator));
    paintInnerGlow(painter, arc, orTheme(own.glow, indicator + "Glow"_L1), 2);
    paintInnerGlow(painter, arc, orTheme(own.borderGlow, indicator + "BorderGlow"_L1), 1);
}

#include "moc_PercentageRing.cpp"
