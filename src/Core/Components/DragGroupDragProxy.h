#pragma once

#include <QQuickItem>

class DragGroup;

/// What follows the pointer while an item is dragged: a see-through copy of the whole list, with the dragged
/// row alone in it, where it stands in the list.
class DragGroupDragProxy : public QQuickItem
{
    Q_OBJECT

public:
    explicit DragGroupDragProxy(const DragGroup &owner);

    /// Shows the copy as far from the list as these two points of the window are from each other.
    void moveBetween(const QPointF &start, const QPointF &end);

private:
    QPointF m_start;
};
