#pragma once

#include "LabelledDisplay.h"

/// A flat bar that fills as questions are answered, with their number on it.
class TextProgressbar : public LabelledDisplay
{
    Q_OBJECT
    OBSERVABLE(QColor, borderColor, BorderColor, 0x707070, repaint())
    OBSERVABLE(QColor, backgroundColor, BackgroundColor, 0xC1C1C1, repaint())
    OBSERVABLE(QColor, fillColor, FillColor, 0x707070, repaint())
    OBSERVABLE(bool, showLabel, ShowLabel, true, repaint())
    QML_ELEMENT

public:
    explicit TextProgressbar(QQuickItem *parent = nullptr);

    void updateValues(double done, double total);

protected:
    void paint(QPainter *painter) override;
    void updateLabels() override;

private:
    double m_share = 0;
    QString m_label;
};
