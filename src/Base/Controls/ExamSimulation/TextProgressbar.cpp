#include "TextProgressbar.h"

#include <QPainter>

TextProgressbar::TextProgressbar(QQuickItem *parent) : PaintedDisplay(parent)
{
    setImplicitSize(130, 16);
}

void TextProgressbar::updateValues(double done, double total)
{
    m_share = total > 0 ? done / total : 0;
    repaint();
}

void TextProgressbar::paint(QPainter *painter)
{
    const QRectF inside(1, 1, 128, 14);
    painter->fillRect(QRectF(0, 0, 130, 16), borderColor());
    painter->fillRect(inside, backgroundColor());
    painter->fillRect(QRectF(inside.topLeft(), QSizeF(inside.width() * m_share, inside.height())), fillColor());
}

#include "moc_TextProgressbar.cpp"
