#include "DragGroupDragProxy.h"

#include "AttachedObject.h"
#include "DragGroup.h"
#include "ItemRenderer.h"

#include <QQuickWindow>

DragGroupDragProxy::DragGroupDragProxy(const DragGroup &owner)
{
    // It leaves the list, which may be clipped, and with it the list's scale and direction.
    QQuickItem *stage = owner.window()->contentItem();
    const QRectF place = owner.mapRectToItem(stage, owner.boundingRect());
    m_start = place.topLeft();
    setPosition(m_start);
    setSize(owner.size());
    setTransformOrigin(TopLeft);
    // A list 200 wide that covers 100 on the stage gets a scale of 0.5, from the top left corner
    // that m_start holds.
    setScale(place.width() / owner.width());
    setOpacity(0.5);
    // Lying under the pointer, it must not take mouse events itself.
    setEnabled(false);
    setParentItem(stage);
    QObject *layoutMirroring = layoutMirroringObject(this);
    layoutMirroring->setProperty("enabled", owner.isMirrored());
    layoutMirroring->setProperty("childrenInherit", true);

    const ItemRenderer &original = *owner.mouseDownElement();
    if (ItemRenderer *row = owner.createRow(original.itemIndex())) {
        row->setParent(this);
        row->setParentItem(this);
        // The proxy has the list's own size, so the row's position holds here unchanged.
        row->setPosition(original.position());
        row->setSize(original.size());
        row->setSelected(original.selected());
        row->setDragging(true);
    }
}

void DragGroupDragProxy::moveBetween(const QPointF &start, const QPointF &end)
{
    // The stage may lie on its side.
    setPosition(m_start + parentItem()->mapFromScene(end) - parentItem()->mapFromScene(start));
}

#include "moc_DragGroupDragProxy.cpp"
