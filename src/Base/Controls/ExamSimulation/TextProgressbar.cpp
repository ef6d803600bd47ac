/*
 * Paints a border, a background and a fill in proportion to the share done, with the count as text
 * on top. The measures are fixed and do not follow the item's size.
 */
#include "TextProgressbar.h"

#include "StringUtil.h"

#include <QPainter>

using namespace Qt::StringLiterals;

TextProgressbar::TextProgressbar(QQuickItem *parent) : LabelledDisplay(parent)
{
    setImplicitSize(130, 16);
}

void TextProgressbar::updateValues(double done, double total)
{
    // A total of zero gives an empty bar instead of a division by zero. 32 of 128 give 0.25, which
    // paint() turns into 32 of the 128 units inside the border.
    m_share = total > 0 ? done / total : 0;
    m_label = StringUtil::fromNumber(done) + u'/' + StringUtil::fromNumber(total);
    repaint();
}

void TextProgressbar::paint(QPainter *painter)
{
    const QRectF inside(1, 1, 128, 14);
    painter->fillRect(QRectF(0, -2, 130, 20), borderColor());
    painter->fillRect(inside, backgroundColor());
    painter->fillRect(QRectF(inside.topLeft(), QSizeF(inside.width() * m_share, inside.height())),
                      fillColor());
}

void TextProgressbar::updateLabels()
{
    if (showLabel())
        showText(u"label"_s, m_label, QRectF(0, -2, 130, 20),
                 {.size = 14, .color = Qt::white, .bold = false});
}

#include "moc_TextProgressbar.cpp"
