/*
 * Lets a row be picked up, carried and dropped elsewhere in its list, or moved with Ctrl and a
 * key. The child filter remembers the pressed row and starts the drag; from then on this item
 * grabs the mouse, so moves and the release reach its own handlers. Positions are kept in scene
 * coordinates and mapped anew at each use, since the list may scroll beneath a resting pointer.
 * Drops and keys both change the data through moveItem().
 */
#include "DragGroup.h"

#include "DragGroupDragProxy.h"
#include "FrameClock.h"
#include "Guide.h"
#include "ItemRenderer.h"
#include "SkinnedComponent.h"
#include "Skins.h"
#include "VarnApplication.h"

using namespace Qt::StringLiterals;

DragGroup::DragGroup(QQuickItem *parent) : DataGroup(parent)
{
    setFiltersChildMouseEvents(true);
    // Else the release at a drag's end does not come here.
    setAcceptedMouseButtons(Qt::LeftButton);
    connect(this, &DataGroup::dataProviderChanged, this, &DragGroup::onDataProviderChanged);
}

DragGroup::~DragGroup()
{
    // Otherwise s_source could point to a deleted group, and isDragging() would stay true for the
    // whole app.
    endDrag();
}

bool DragGroup::childMouseEventFilter(QQuickItem *item, QEvent *event)
{
    // What Qt Quick makes of a touch has a mouse event's type, but is none.
    if (event->type() == QEvent::MouseButtonPress && !isDragging()) {
        // The press may hit something deep inside a row, so this climbs to the group's direct
        // child.
        while (item->parentItem() != this)
            item = item->parentItem();
        m_mouseDownPoint = static_cast<QSinglePointEvent *>(event)->scenePosition();
        auto *row = qobject_cast<ItemRenderer *>(item);
        m_mouseDownElement = row && isTakenAt(*row, m_mouseDownPoint) ? row : nullptr;
    } else if (event->type() == QEvent::MouseButtonRelease) {
        m_mouseDownElement = nullptr;
    } else if (event->type() == QEvent::MouseMove && m_mouseDownElement && !isDragging()) {
        // One axis alone must exceed this: a move by (4, 4) is still a click, one by (6, 0) a
        // drag.
        constexpr double Threshold = 5;
        m_pointer = static_cast<QSinglePointEvent *>(event)->scenePosition();
        const QPointF distance = m_pointer - m_mouseDownPoint;
        if (std::abs(distance.x()) > Threshold || std::abs(distance.y()) > Threshold) {
            startDrag();
            return true;
        }
    }
    return false;
}

bool DragGroup::isTakenAt(const ItemRenderer &row, const QPointF &point) const
{
    const QQuickItem *handle = row.dragHandle();
    // Only where there is something to scroll must the press hit the handle, so that other presses
    // start no drag.
    return !handle || !viewport() ||
           viewport()->property("contentHeight").toDouble() <= viewport()->height() ||
           handle->contains(handle->mapFromScene(point));
}

void DragGroup::startDrag()
{
    s_source = this;
    m_draggedItem = m_mouseDownElement->data();
    m_dragImage = new DragGroupDragProxy(*this);
    m_mouseDownElement->setOpacity(0);
    // The list around it would take the pointer to scroll.
    setKeepMouseGrab(true);
    grabMouse();
    if (viewport() && viewport()->property("scrollsWhileDragging").toBool())
        connect(&FrameClock::instance(), &FrameClock::frame, this, &DragGroup::scrollAtEdges);
    m_dragImage->moveBetween(m_mouseDownPoint, m_pointer);
    showDropIndicator();
}

void DragGroup::scrollAtEdges()
{
    const double speed = 6 * VarnApplication::instance().scaleFactor();
    const double height = viewport()->height();
    const double y = viewport()->mapFromScene(m_pointer).y();
    // The upper and lower quarters scroll: in a height of 400, 90 goes up, 310 goes down, and 100
    // to 300 stands still.
    const double step = y < height / 4 ? -speed : y > height * 3 / 4 ? speed : 0;
    if (step == 0)
        return;
    setScrollPosition(scrollPosition() + QPointF(0, step));
    // The rows have moved beneath a pointer that may be at rest, so no mouse move would update the
    // indicator.
    showDropIndicator();
}

int DragGroup::calculateDropLocation() const
{
    const QPointF point = mapFromScene(m_pointer);
    if (!isEnabled() || !boundingRect().contains(point) || !visibleArea().contains(point))
        return -1;
    return currentLayout().dropIndex(places(), mirrored({point, QSizeF()}).topLeft());
}

void DragGroup::showDropIndicator()
{
    const int index = calculateDropLocation();
    if (!m_indicator && index >= 0) {
        m_indicator = Skins::createItem(dropIndicator());
        m_indicator->setParent(this);
        m_indicator->setParentItem(this);
        m_indicator->setZ(1);
    }
    if (!m_indicator)
        return;
    m_indicator->setVisible(index >= 0);
    if (index < 0)
        return;
    const double line = Guide::instance().strongLine();
    // The margin keeps even an empty gap visible: with a line of 2, a gap of 0 by 40 becomes 4 by
    // 44.
    const QRectF place =
        mirrored(currentLayout().dropGap(places(), index)).adjusted(-line, -line, line, line);
    m_indicator->setPosition(place.topLeft());
    m_indicator->setSize(place.size());
}

void DragGroup::mouseMoveEvent(QMouseEvent *event)
{
    if (!m_dragImage)
        return;
    m_pointer = event->scenePosition();
    m_dragImage->moveBetween(m_mouseDownPoint, m_pointer);
    showDropIndicator();
}

void DragGroup::mouseReleaseEvent(QMouseEvent *event)
{
    if (!m_dragImage)
        return;
    m_pointer = event->scenePosition();
    const int index = calculateDropLocation();
    // Must be read before endDrag(), which forgets the row. Taking item 1 to index 4 moves it to
    // 3; index 1 or 2 leaves it where it is.
    const int from = m_mouseDownElement->itemIndex();
    endDrag();
    // The item leaves its old place first.
    if (index >= 0)
        moveItem(from, from < index ? index - 1 : index);
}

void DragGroup::mouseUngrabEvent()
{
    endDrag();
}

void DragGroup::endDrag()
{
    // Can run again after a drag has ended, as when the grab goes after the release; the check of
    // s_source then stops it.
    if (m_mouseDownElement)
        m_mouseDownElement->setOpacity(1);
    m_mouseDownElement = nullptr;
    if (s_source != this)
        return;
    s_source = nullptr;
    disconnect(&FrameClock::instance(), nullptr, this, nullptr);
    // Deleting empties the QPointers, by which the handlers know that no drag is on.
    delete m_dragImage;
    delete m_indicator;
    setKeepMouseGrab(false);
}

void DragGroup::moveItem(int from, int to)
{
    const QVariant change = QVariant::fromValue(IndexChange{from, to});
    // An unchanged place sends neither event. Here "to" counts the list without the moved item, as
    // QList::move() does.
    if (from == to || bubble(this, u"changing"_s, change))
        return;
    QVariantList items = dataProvider();
    items.move(from, to);
    setDataProvider(items);
    bubble(this, u"change"_s, change);
}

void DragGroup::onDataProviderChanged()
{
    if (!m_dragImage)
        return;
    // The row goes along with its item; if that has left the list, nothing is dragged any more.
    ensurePolished();
    // Giving up the grab leads through mouseUngrabEvent() to endDrag(), so nothing is moved.
    if (m_mouseDownElement->data() != m_draggedItem)
        ungrabMouse();
}

bool DragGroup::isInUse(const ItemRenderer *row) const
{
    // The drag needs the pressed row's data and index to its end, even if the row scrolls out of
    // sight.
    return row == m_mouseDownElement || DataGroup::isInUse(row);
}

void DragGroup::keyPressEvent(QKeyEvent *event)
{
    const int from = focusedIndex();
    if (event->modifiers() != Qt::ControlModifier || from < 0 || !isEnabled()) {
        DataGroup::keyPressEvent(event);
        return;
    }
    const int to = neighbour(from, event->key());
    event->setAccepted(to >= 0);
    if (to < 0)
        return;
    moveItem(from, to);
    // The focus is asked for again, since "changing" may have forbidden the move.
    scrollTo(focusedIndex());
}

#include "moc_DragGroup.cpp"
