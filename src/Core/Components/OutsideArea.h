#pragma once

#include <QQuickItem>

/// Lies around something open, a menu or a list, which a press on it closes. The second of two quick taps
/// does nothing to what stood below.
class OutsideArea : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit OutsideArea(QQuickItem *parent = nullptr);

signals:
    void pressed();

protected:
    void mousePressEvent(QMouseEvent *event) override;
    void wheelEvent(QWheelEvent *event) override;
};
