#pragma once

#include <QQuickItem>

#include "ScaleWatch.h"

/// An engraved line between neighbours in a row: a dark stroke and a light one beside it.
class VDividingRule : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit VDividingRule(QQuickItem *parent = nullptr);

protected:
    /// The places of the dark and the light stroke, each as thick as a line of the layout, but at least as a
    /// pixel: thinner ones would show in some places and not in others.
    virtual std::pair<QRectF, QRectF> strokes(qreal line) const;

    void itemChange(ItemChange change, const ItemChangeData &value) override;
    QSGNode *updatePaintNode(QSGNode *node, UpdatePaintNodeData *data) override;

private:
    ScaleWatch m_scale;
};
