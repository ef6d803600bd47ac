#pragma once

#include <QMarginsF>
#include <QQuickItem>

#include "Observable.h"

/// Base of everything that is painted rather than put together from items. It is sharp at every scale, turns
/// round in right-to-left languages, can be grey, and may paint past its edges.
class PaintedDisplay : public QQuickItem
{
    Q_OBJECT
    OBSERVABLE(bool, gray, Gray, false, repaint())
    QML_ELEMENT
    QML_UNCREATABLE("A painted display is a class of its own")

public:
    explicit PaintedDisplay(QQuickItem *parent = nullptr);

protected:
    /// Paints in design units, with the item's top left corner at 0, 0, as it looks left to right.
    virtual void paint(QPainter *painter) = 0;
    /// How far the painting reaches past the edges.
    virtual QMarginsF overflow() const { return {}; }
    /// Whether the painting is turned round; it is where the layout around it runs from right to left.
    virtual bool isMirrored() const;

    /// Paints anew before the next redraw.
    Q_SLOT void repaint();

    void itemChange(ItemChange change, const ItemChangeData &value) override;
    void geometryChange(const QRectF &newGeometry, const QRectF &oldGeometry) override;
    QSGNode *updatePaintNode(QSGNode *node, UpdatePaintNodeData *data) override;

private:
    QObject *m_layoutMirroring = nullptr;
    bool m_dirty = true;
    QSize m_pixels;
};
