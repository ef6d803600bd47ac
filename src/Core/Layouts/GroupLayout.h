#pragma once

#include <QList>
#include <QObject>
#include <QRectF>
#include <QtQml/qqmlregistration.h>

/// Where the elements of a group stand.
struct Arrangement
{
    QList<QRectF> places;
    /// What they cover together, paddings included.
    QSizeF contentSize;
    /// The size that the group asks for.
    QSizeF measuredSize;
};

/// Places the elements of a group. It works with sizes alone, so that elements that nobody sees need not
/// exist, and always from left to right: the group turns the result round where that is the other way.
class GroupLayout : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("A layout is a class of its own")

public:
    using QObject::QObject;

    /// The room is the group's size, 0 where it has none yet.
    virtual Arrangement arrange(const QList<QSizeF> &preferredSizes, const QSizeF &room) const = 0;

    /// The index at which something dropped at the point comes to stand.
    virtual int dropIndex(const QList<QRectF> &places, const QPointF &point) const = 0;
    /// The gap that an indicator fills to show that index; its width or its height is 0.
    virtual QRectF dropGap(const QList<QRectF> &places, int index) const = 0;

signals:
    void changed();
};
