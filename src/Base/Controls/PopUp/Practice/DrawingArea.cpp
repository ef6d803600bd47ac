#include "DrawingArea.h"

DrawingArea::DrawingArea(QQuickItem *parent) : QQuickItem(parent)
{
    setAcceptedMouseButtons(Qt::LeftButton);
}

void DrawingArea::mousePressEvent(QMouseEvent *event)
{
    setKeepMouseGrab(true);
    emit pressed();
    emit stroke(event->position());
}

#include "moc_DrawingArea.cpp"
