/*
 * Paints a gauge over half a circle and moves its needle frame by frame. setPercentage() stores
 * the goal and connects updateAnimatedPercentage() to the frame clock; that brings the sweep
 * nearer with each frame and disconnects itself when it has arrived and, at 100, the tick is
 * opaque. paint() only reads the values these two leave behind.
 */
#include "TheoryPercentageHalfRing.h"

#include "FrameClock.h"
#include "RingBand.h"
#include "Theme.h"

#include <QPainter>
#include <QtMath>

using namespace Qt::StringLiterals;

TheoryPercentageHalfRing::TheoryPercentageHalfRing(QQuickItem *parent) : PaintedDisplay(parent)
{
    connect(&Theme::instance(), &Theme::changed, this, &TheoryPercentageHalfRing::repaint);
    setImplicitSize(RingSide, RingSide);
}

void TheoryPercentageHalfRing::setPercentage(double percentage)
{
    // NaN never equals itself, so without the second test setting it again would count as a
    // change.
    if (m_percentage == percentage || (qIsNaN(m_percentage) && qIsNaN(percentage)))
        return;
    m_percentage = qIsNaN(percentage) ? percentage : qBound(0.0, percentage, 100.0);
    m_pointerOpacity = 1;
    m_tickOpacity = 0;
    // A new value during a sweep must not connect a second time, or each frame would take two
    // steps.
    connect(&FrameClock::instance(), &FrameClock::frame, this,
            &TheoryPercentageHalfRing::updateAnimatedPercentage, Qt::UniqueConnection);
    repaint();
    emit percentageChanged();
}

void TheoryPercentageHalfRing::updateAnimatedPercentage()
{
    const bool isFull = m_percentage == 100;
    // A comparison with NaN is false, so the negated form treats an unset value as arrived and
    // stops the clock.
    if (!(m_animatedPercentage < m_percentage) && !(isFull && m_tickOpacity < 1)) {
        disconnect(&FrameClock::instance(), nullptr, this, nullptr);
        return;
    }
    if (m_animatedPercentage < m_percentage) {
        // Half a point plus an eighth of the way left: towards 80 the sweep goes from 0 to 10.5
        // and then to about 19.7. The fixed half makes sure that it arrives.
        m_animatedPercentage =
            qMin(m_percentage, m_animatedPercentage + 0.5 + (m_percentage - m_animatedPercentage) / 8);
    }
    if (isFull) {
        m_tickOpacity = qMin(1.0, m_tickOpacity + 0.01 + m_tickOpacity / 8);
        m_pointerOpacity = qMax(0.0, m_pointerOpacity - 0.01 - m_pointerOpacity / 8);
    }
    repaint();
}

void TheoryPercentageHalfRing::paint(QPainter *painter)
{
    const Theme &theme = Theme::instance();
    painter->scale(width() / RingSide, height() / RingSide);
    painter->fillPath(ringBand(31, 33, 50), theme.color(u"percentageInnerBackground"_s));
    if (qIsNaN(m_percentage))
        return;

    // The whole scale covers half a turn, so 100 becomes 50, which is 6 o'clock.
    const double position = qMin(m_animatedPercentage, m_percentage) / 2;
    painter->fillPath(ringBand(28, 36, position), theme.color(u"percentageInnerBackground_Down"_s));
    painter->setOpacity(m_pointerOpacity);
    paintPointer(painter, position);
    painter->setOpacity(m_tickOpacity);
    QPainterPath tick;
    tick.addPolygon(QPolygonF{{42, 37}, {50, 28.5}, {54.5, 32.5}, {50.5, 37}, {63, 49}, {58, 53}, {42, 37}});
    painter->fillPath(tick, theme.color(u"feedbackCorrectFontColor"_s));
}

void TheoryPercentageHalfRing::paintPointer(QPainter *painter, double position) const
{
    const auto at = [](double radius, double share) {
        // The share is percent of a full turn, clockwise from the top: 0 points up, 25 to the
        // right. The sine is subtracted because y grows downwards.
        const double angle = 2 * M_PI * (0.25 - share / 100);
        return QPointF(RingSide / 2 + radius * std::cos(angle), RingSide / 2 - radius * std::sin(angle));
    };
    // The needle's foot spreads 12.5 percent of a turn, or 45 degrees, to either side of its
    // direction. The negative radius further down lies behind the centre and rounds the back.
    QPainterPath pointer(at(2.5, position + 12.5));
    pointer.lineTo(at(24, position));
    pointer.lineTo(at(2.5, position - 12.5));
    pointer.quadTo(at(-1.25, position), at(2.5, position + 12.5));
    painter->fillPath(pointer, Theme::instance().color(u"pointerColor"_s));
}

#include "moc_TheoryPercentageHalfRing.cpp"
