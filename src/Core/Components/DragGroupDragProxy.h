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

    /// Shows the copy this far from where the list is.
    void moveBy(const QPointF &distance) { setPosition(m_start + distance); }

private:
    QPointF m_start;
};
