#include "OutsideArea.h"

#include "PushButton.h"

OutsideArea::OutsideArea(QQuickItem *parent) : QQuickItem(parent)
{
    setAcceptedMouseButtons(Qt::LeftButton);
}

void OutsideArea::mousePressEvent(QMouseEvent *event)
{
    // The first tap may have opened what it would close.
    if (PushButton::isLateTap(this, *event))
        return;
    PushButton::rememberTap(this, *event);
    emit pressed();
}

void OutsideArea::wheelEvent(QWheelEvent *event)
{
    event->accept();
}

#include "moc_OutsideArea.cpp"
