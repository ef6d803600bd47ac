#pragma once

#include <QQuickItem>

#include "Observable.h"

/// The soft shadow below a rounded rectangle of its own size. As it stands, it is that of a card.
class DropShadow : public QQuickItem
{
    Q_OBJECT
    OBSERVABLE(qreal, radius, Radius, 0, redraw())
    /// How far down the shadow falls.
    OBSERVABLE(qreal, distance, Distance, 2, redraw())
    OBSERVABLE(qreal, blur, Blur, 10, redraw())
    /// How black it is, from 0 to 1.
    OBSERVABLE(qreal, strength, Strength, 0.1, redraw())
    QML_ELEMENT

public:
    explicit DropShadow(QQuickItem *parent = nullptr);

protected:
    QSGNode *updatePaintNode(QSGNode *node, UpdatePaintNodeData *data) override;

private:
    void redraw();
    QSize halfSize() const;
    QImage picture(QSize half) const;

    QSize m_half;
    bool m_dirty = true;
};
