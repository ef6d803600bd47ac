#pragma once

#include <QColor>

#include "PaintedDisplay.h"

/// A flat bar that fills as questions are answered.
class TextProgressbar : public PaintedDisplay
{
    Q_OBJECT
    OBSERVABLE(QColor, borderColor, BorderColor, 0x707070, repaint())
    OBSERVABLE(QColor, backgroundColor, BackgroundColor, 0xC1C1C1, repaint())
    OBSERVABLE(QColor, fillColor, FillColor, 0x707070, repaint())
    QML_ELEMENT

public:
    explicit TextProgressbar(QQuickItem *parent = nullptr);

    void updateValues(double done, double total);

protected:
    void paint(QPainter *painter) override;

private:
    double m_share = 0;
};
