#pragma once

#include <QColor>
#include <QQuickItem>
#include <QVariantList>

#include "Observable.h"
#include "ScaleWatch.h"

/// The background of a day's column with a line for each half hour, as a single strip: a week has hundreds of
/// lines.
class DayTimes : public QQuickItem
{
    Q_OBJECT
    OBSERVABLE(QColor, color, Color, Qt::gray, update())
    OBSERVABLE(QColor, freeColor, FreeColor, Qt::white, update())
    OBSERVABLE(QColor, lineColor, LineColor, Qt::darkGray, update())
    /// Each with `top` and `height`.
    OBSERVABLE(QVariantList, freeTimes, FreeTimes, {}, update())
    QML_ELEMENT

public:
    explicit DayTimes(QQuickItem *parent = nullptr);

protected:
    void itemChange(ItemChange change, const ItemChangeData &value) override;
    QSGNode *updatePaintNode(QSGNode *node, UpdatePaintNodeData *data) override;

private:
    ScaleWatch m_scale;
};
