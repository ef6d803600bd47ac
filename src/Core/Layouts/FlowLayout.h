#pragma once

#include "GroupLayout.h"
#include "Observable.h"

#include <QtNumeric>

/// Places elements side by side and starts a new row when the width is used up.
class FlowLayout : public GroupLayout
{
    Q_OBJECT
    OBSERVABLE(double, horizontalGap, HorizontalGap, 6, emit changed())
    OBSERVABLE(double, verticalGap, VerticalGap, 6, emit changed())
    /// "top", "middle" or "bottom": where all rows together stand in a group that is higher or lower.
    OBSERVABLE(QString, verticalAlign, VerticalAlign, QStringLiteral("top"), emit changed())
    OBSERVABLE(double, paddingLeft, PaddingLeft, 0, emit changed())
    OBSERVABLE(double, paddingRight, PaddingRight, 0, emit changed())
    OBSERVABLE(double, paddingTop, PaddingTop, 0, emit changed())
    OBSERVABLE(double, paddingBottom, PaddingBottom, 0, emit changed())
    /// The width of every element; without it each has its own.
    OBSERVABLE(double, columnWidth, ColumnWidth, qQNaN(), emit changed())
    /// Every row has this many elements, which share its width; without it a row is full when it is full.
    OBSERVABLE(int, columns, Columns, 0, emit changed())
    QML_ELEMENT

public:
    using GroupLayout::GroupLayout;

    Arrangement arrange(const QList<QSizeF> &preferredSizes, const QSizeF &room) const override;
    int dropIndex(const QList<QRectF> &places, const QPointF &point) const override;
    QRectF dropGap(const QList<QRectF> &places, int index) const override;
};
