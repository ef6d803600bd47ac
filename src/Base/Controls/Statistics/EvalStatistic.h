#pragma once

#include "LabelledDisplay.h"

/// How far the student is in the questionnaire about the training: a block for each question, filled up to
/// the one on the screen, and above them its number.
class EvalStatistic : public LabelledDisplay
{
    Q_OBJECT
    OBSERVABLE(double, borderWeight, BorderWeight, 4, repaint())
    QML_ELEMENT

public:
    explicit EvalStatistic(QQuickItem *parent = nullptr);

protected:
    void paint(QPainter *painter) override;
    void updateLabels() override;

private:
    QRectF content() const;
};
