/*
 * Hosts the keyboard part at the lower edge of the window, hands it the tab order and forwards its
 * signals. From enterScreen() on, the pop-up follows the size of the stage and watches the window
 * for Escape.
 */
#include "VirtualKeyboardPopUp.h"

#include "VarnApplication.h"

#include <QQuickWindow>

VirtualKeyboardPopUp::VirtualKeyboardPopUp(const QList<QQuickItem *> &tabOrder) : m_tabOrder(tabOrder)
{
    setFocusOnPress(false);
    // Scaling from the top left keeps the visible corner at the position that resize() sets.
    setTransformOrigin(TopLeft);
}

void VirtualKeyboardPopUp::partAdded(const SkinPartBase &part)
{
    FailsafeSkinnablePopUpContainer::partAdded(part);
    if (part == virtualKeyboard) {
        virtualKeyboard->setTabOrder(m_tabOrder);
        connect(virtualKeyboard, &VirtualKeyboard::close, this, &VirtualKeyboardPopUp::close);
        connect(virtualKeyboard, &VirtualKeyboard::change, this, &VirtualKeyboardPopUp::change);
    }
}

void VirtualKeyboardPopUp::enterScreen()
{
    FailsafeSkinnablePopUpContainer::enterScreen();
    const QQuickItem *stage = window()->contentItem();
    subscribe(stage, &QQuickItem::widthChanged, this, &VirtualKeyboardPopUp::resize);
    subscribe(stage, &QQuickItem::heightChanged, this, &VirtualKeyboardPopUp::resize);
    resize();
    // The text field has the focus, and the pop-up around it would close at Escape.
    window()->removeEventFilter(this);
    // The filter installed last is asked first, so this one sees Escape before those already on
    // the window.
    window()->installEventFilter(this);
}

bool VirtualKeyboardPopUp::eventFilter(QObject *watched, QEvent *event)
{
    if (event->type() != QEvent::KeyPress || watched != window() || !isOpen() || isClosing() ||
        static_cast<QKeyEvent *>(event)->key() != Qt::Key_Escape)
        return false;
    close();
    return true;
}

void VirtualKeyboardPopUp::geometryChange(const QRectF &newGeometry, const QRectF &oldGeometry)
{
    FailsafeSkinnablePopUpContainer::geometryChange(newGeometry, oldGeometry);
    // A mere move is left out, since resize() itself sets the position.
    if (newGeometry.size() != oldGeometry.size())
        resize();
}

void VirtualKeyboardPopUp::resize()
{
    if (!window())
        return;
    // The owner may be scaled already, and stand anywhere.
    const double scale = VarnApplication::instance().scaleFactor();
    const QQuickItem *stage = window()->contentItem();
    // One scaled unit of the stage, measured in the parent: with a scale factor of 2 under a
    // parent already scaled by 2 its width is 1, so the pop-up is not scaled twice.
    const QRectF unit = parentItem()->mapRectFromItem(stage, {0, 0, scale, scale});
    setScale(unit.width());
    setPosition(parentItem()->mapFromItem(
        stage, QPointF((stage->width() - width() * scale) / 2, stage->height() - height() * scale)));
}

#include "moc_VirtualKeyboardPopUp.cpp"
