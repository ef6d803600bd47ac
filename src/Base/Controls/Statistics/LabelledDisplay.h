#pragma once

#include <QBrush>
#include <QHash>
#include <QSet>

#include "PaintedDisplay.h"

/// Base of the drawings with texts and pictures on them. Those are items of their own, which a screen reader
/// finds and which never turn round.
class LabelledDisplay : public PaintedDisplay
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("A labelled display is a class of its own")

public:
    using PaintedDisplay::PaintedDisplay;

protected:
    /// Measures the drawing, and places its texts and pictures through showText() and showSymbol(). Runs
    /// before each painting, and only while there is room for one.
    virtual void updateLabels() = 0;

    struct TextStyle
    {
        double size;
        QColor color;
        Qt::AlignmentFlag horizontal = Qt::AlignHCenter;
        Qt::AlignmentFlag vertical = Qt::AlignVCenter;
        int lines = 1;
        bool bold = true;
        /// Falls a little below the text.
        QColor shadow = {};
    };
    // Each has a name of its own; what is not shown again the next time disappears. The areas are those of a
    // language that runs from left to right.
    void showText(const QString &name, const QString &text, const QRectF &area, const TextStyle &style);
    void showSymbol(const QString &name, const QString &source, const QRectF &area, const QColor &fill = {});
    /// Fills the area with colours that change from its top to its bottom.
    static void fillDown(QPainter *painter, const QRectF &area, const QGradientStops &stops);
    static QSizeF symbolSize(const QString &source, double scale);

    void updatePolish() override;

private:
    QQuickItem *place(const QString &name, const QString &component, const QRectF &area);

    QHash<QString, QQuickItem *> m_items;
    QSet<QString> m_shown;
};
