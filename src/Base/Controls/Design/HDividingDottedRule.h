#pragma once

#include <QColor>
#include <QVariant>

#include "PaintedDisplay.h"

/// A row of dots that parts what stands above from what stands below. Only whole dots are drawn.
class HDividingDottedRule : public PaintedDisplay
{
    Q_OBJECT
    OBSERVABLE(qreal, dotWidth, DotWidth, 2, repaint())
    OBSERVABLE(qreal, spaceWidth, SpaceWidth, 2, repaint())
    /// A colour or a fill, laid out anew in every dot.
    OBSERVABLE(QVariant, fill, Fill, QColor(Qt::black), repaint())
    QML_ELEMENT

public:
    explicit HDividingDottedRule(QQuickItem *parent = nullptr);

protected:
    void paint(QPainter *painter) override;
};
