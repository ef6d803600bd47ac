#pragma once

#include "PercentageDisplayBase.h"

/// Shares of a whole side by side in one groove. They grow with the reading direction.
class PercentageBar : public PercentageDisplayBase
{
    Q_OBJECT
    /// The shares look round.
    OBSERVABLE(bool, enableGlowFilters, EnableGlowFilters, true, repaint())
    /// The groove is hatched, except on mobile devices.
    OBSERVABLE(bool, enableShaderFilter, EnableShaderFilter, true, repaint())
    /// The width of the frame.
    OBSERVABLE(double, borderWeight, BorderWeight, 4, repaint())
    /// From the bottom to the top.
    OBSERVABLE(bool, drawVertical, DrawVertical, false, repaint())
    QML_ELEMENT

public:
    explicit PercentageBar(QQuickItem *parent = nullptr);

protected:
    void paint(QPainter *painter) override;

private:
    void paintLayer(QPainter *painter, const QRectF &area, double end, const QString &indicator) const;
};
