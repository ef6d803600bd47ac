#pragma once

#include "ItemRenderer.h"
#include "PaintedDisplay.h"

/// What a drawn row paints itself on. It stays as it is in right-to-left languages.
class RowCanvas : public PaintedDisplay
{
    Q_OBJECT
    QML_ELEMENT

public:
    using PaintedDisplay::PaintedDisplay;

    std::function<void(QPainter &painter)> draw;
    void redraw() { repaint(); }

protected:
    void paint(QPainter *painter) override;
    bool isMirrored() const override { return false; }
};

/// A small square in a row of many, drawn in one go. It draws itself anew when its item, the pointer on it or
/// the theme changes.
class DrawnItemRenderer : public ItemRenderer
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("A row is a class of its own")

public:
    explicit DrawnItemRenderer(QQuickItem *parent = nullptr);

    void redraw();

protected:
    /// Draws the row, which has an item, from 0, 0 to its size.
    virtual void draw(QPainter &painter) const = 0;
    /// Fills a rectangle; the gradient spans the area.
    static void fill(QPainter &painter, const QRectF &rectangle, const QString &fill, const QRectF &area);

    void onDataChange() override { redraw(); }
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;

    SkinPart<RowCanvas> canvas{this, "canvas", SkinPartBase::Required};
};
