#pragma once

#include <QMarginsF>
#include <QQuickItem>
#include <QVariant>

#include "Observable.h"
#include "ScaleWatch.h"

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
    /// What is painted, and how; size, direction and grey come on top.
    struct Look
    {
        /// All properties that count. Without any the item paints for itself alone.
        QVariantList properties;
        /// The picture's key, where one is painted.
        quint64 picture = 0;

        bool operator==(const Look &) const = default;
    };
    /// Items of one look share what the first of them has painted, also with those of the next screens.
    virtual Look look() const { return {}; }
    /// Whether the painting is turned round; it is where the layout around it runs from right to left.
    virtual bool isMirrored() const;

    /// Paints anew before the next redraw.
    Q_SLOT void repaint();

    void updatePolish() override;
    void itemChange(ItemChange change, const ItemChangeData &value) override;
    void geometryChange(const QRectF &newGeometry, const QRectF &oldGeometry) override;
    QSGNode *updatePaintNode(QSGNode *node, UpdatePaintNodeData *data) override;

private:
    struct Painting;
    QImage painting(const QRectF &area, const QSize &pixels, double scale);

    mutable QObject *m_layoutMirroring = nullptr;
    ScaleWatch m_scale;
    bool m_dirty = true;
    QSize m_pixels;
};
