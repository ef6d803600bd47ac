#pragma once

#include "DataGroup.h"

class DragGroupDragProxy;

/// A list whose items the student puts into another order: dragged with pointer or finger, or with the arrow
/// keys while Ctrl is held. Beside a row's handle, a drag scrolls a list that is too long. It asks with "changing" first, which whoever consumes it forbids, and tells
/// "change" afterwards, both with an IndexChange.
class DragGroup : public DataGroup
{
    Q_OBJECT
    /// The item class that shows where the dragged item would come to stand.
    OBSERVABLE(QString, dropIndicator, DropIndicator, QStringLiteral("DropIndicator"))
    QML_ELEMENT

public:
    explicit DragGroup(QQuickItem *parent = nullptr);
    ~DragGroup() override;

    /// Somewhere in the app an item is being dragged.
    static bool isDragging() { return s_source; }

    /// The pressed row, which the drag image shows.
    ItemRenderer *mouseDownElement() const { return m_mouseDownElement; }

protected:
    /// What was dropped stays in sight.
    bool followsRows() const override { return false; }
    bool childMouseEventFilter(QQuickItem *item, QEvent *event) override;
    void mouseMoveEvent(QMouseEvent *event) override;
    void mouseReleaseEvent(QMouseEvent *event) override;
    void mouseUngrabEvent() override;
    void keyPressEvent(QKeyEvent *event) override;
    bool isInUse(const ItemRenderer *row) const override;

    /// The index before which the pointer stands; -1 where nothing can be dropped.
    int calculateDropLocation() const;

private:
    friend class DragGroupDragProxy;

    bool isTakenAt(const ItemRenderer &row, const QPointF &point) const;
    void startDrag();
    void showDropIndicator();
    void scrollAtEdges();
    /// Takes the drag image away and shows the row again.
    void endDrag();
    void moveItem(int from, int to);
    void onDataProviderChanged();

    /// Only one item in the app is dragged at a time, and only its own group takes it.
    static inline DragGroup *s_source = nullptr;

    QPointer<ItemRenderer> m_mouseDownElement;
    QVariant m_draggedItem;
    /// In the window's coordinates.
    QPointF m_mouseDownPoint;
    QPointF m_pointer;
    QPointer<DragGroupDragProxy> m_dragImage;
    QPointer<QQuickItem> m_indicator;
};
