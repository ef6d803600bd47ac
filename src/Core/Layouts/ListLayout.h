#pragma once

#include "GroupLayout.h"
#include "Observable.h"

/// Places rows below one another, each as wide as the group, or side by side, each as high as the group.
class ListLayout : public GroupLayout
{
    Q_OBJECT
    OBSERVABLE(bool, horizontal, Horizontal, false, emit changed())
    OBSERVABLE(double, gap, Gap, 0, emit changed())
    QML_ELEMENT

public:
    using GroupLayout::GroupLayout;

    Arrangement arrange(const QList<QSizeF> &preferredSizes, const QSizeF &room) const override;
    int dropIndex(const QList<QRectF> &places, const QPointF &point) const override;
    QRectF dropGap(const QList<QRectF> &places, int index) const override;
};
