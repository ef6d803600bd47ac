#include "DrawnItemRenderer.h"

#include "GraphicUtil.h"
#include "Theme.h"

#include <QPainter>

void RowCanvas::paint(QPainter *painter)
{
    if (draw)
        draw(*painter);
}

DrawnItemRenderer::DrawnItemRenderer(QQuickItem *parent) : ItemRenderer(parent)
{
    connect(this, &PushButton::downChanged, this, &DrawnItemRenderer::redraw);
    connect(this, &PushButton::hoveredChanged, this, &DrawnItemRenderer::redraw);
}

void DrawnItemRenderer::redraw()
{
    if (canvas)
        canvas->redraw();
    updateAccessible();
}

void DrawnItemRenderer::partAdded(const SkinPartBase &part)
{
    ItemRenderer::partAdded(part);
    if (part == canvas)
        canvas->draw = [this](QPainter &painter) {
            if (!data().isNull())
                draw(painter);
        };
}

void DrawnItemRenderer::enterScreen()
{
    ItemRenderer::enterScreen();
    subscribe(&Theme::instance(), &Theme::changed, this, &DrawnItemRenderer::redraw);
    redraw();
}

void DrawnItemRenderer::fill(QPainter &painter, const QRectF &rectangle, const QString &fill,
                             const QRectF &area)
{
    painter.fillRect(rectangle, GraphicUtil::brush(Theme::instance().fill(fill), area));
}

#include "moc_DrawnItemRenderer.cpp"
