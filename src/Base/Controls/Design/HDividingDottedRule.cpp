#include "HDividingDottedRule.h"

#include "GraphicUtil.h"
#include "Guide.h"

#include <QPainter>

HDividingDottedRule::HDividingDottedRule(QQuickItem *parent) : PaintedDisplay(parent)
{
    const int size = 2 * Guide::instance().line();
    setImplicitSize(size, size);
}

void HDividingDottedRule::paint(QPainter *painter)
{
    const qreal step = dotWidth() + spaceWidth();
    if (dotWidth() <= 0 || step <= 0)
        return;
    const QRectF dot(0, 0, dotWidth(), height());
    const QBrush brush = GraphicUtil::brush(fill(), dot);
    for (qreal x = 0; x + dotWidth() <= width(); x += step) {
        painter->fillRect(dot, brush);
        painter->translate(step, 0);
    }
}

#include "moc_HDividingDottedRule.cpp"
