/*
 * Paints a ring that just fits into its item, over an optional ground ring.
 */
#include "SpotRing.h"

#include <QPainter>

#include <numbers>

void SpotRing::paint(QPainter *painter)
{
    const double widest = groundColor().alpha() > 0 ? groundWidth() : lineWidth();
    // Half of a stroke lies outside its path and would be cut off at the edge without this inset.
    const double inset = widest / 2;
    const QRectF ring = QRectF(0, 0, width(), height()).adjusted(inset, inset, -inset, -inset);
    painter->setRenderHint(QPainter::Antialiasing);
    painter->setPen(QPen(groundColor(), groundWidth()));
    if (groundColor().alpha() > 0)
        painter->drawEllipse(ring);
    QPen pen(color(), lineWidth(), Qt::SolidLine, Qt::FlatCap);
    if (dashed()) {
        // Whole dashes go round: the pattern counts in widths of the line.
        const double around = std::numbers::pi * ring.width() / lineWidth();
        // An item 48 wide with ground width 8 and line width 4 has a ring 40 wide: around is 31.4,
        // 31.4 / 5 rounds to 6 dashes, and each dash and gap is 31.4 / 12 = 2.6 long. Small rings
        // keep at least 4 dashes.
        const double dash = around / (2 * qMax(4, qRound(around / 5)));
        pen.setDashPattern({dash, dash});
    }
    painter->setPen(pen);
    painter->drawEllipse(ring);
}

#include "moc_SpotRing.cpp"
