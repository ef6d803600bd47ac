#pragma once

#include <QCursor>
#include <QQuickItem>

/// Tells where a finger or the pressed mouse is. Nothing around it takes a stroke away.
class DrawingArea : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit DrawingArea(QQuickItem *parent = nullptr);

signals:
    void pressed();
    /// At the press and at each move until the release.
    void stroke(const QPointF &position);

protected:
    void mousePressEvent(QMouseEvent *event) override;
    void mouseMoveEvent(QMouseEvent *event) override { emit stroke(event->position()); }
    /// The second of two quick taps.
    void mouseDoubleClickEvent(QMouseEvent *event) override { event->accept(); }
};
