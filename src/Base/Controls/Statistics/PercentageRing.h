#pragma once

#include <QColor>

#include "PercentageDisplayBase.h"

/// Shares of a whole as arcs, which run clockwise from the top around an inner field. Each colour that is not
/// set is the theme's.
class PercentageRing : public PercentageDisplayBase
{
    Q_OBJECT
    OBSERVABLE(QColor, innerBackgroundColor, InnerBackgroundColor, {}, repaint())
    OBSERVABLE(QColor, correctIndicatorColor, CorrectIndicatorColor, {}, repaint())
    OBSERVABLE(QColor, wrongIndicatorColor, WrongIndicatorColor, {}, repaint())
    OBSERVABLE(QColor, openIndicatorColor, OpenIndicatorColor, {}, repaint())
    OBSERVABLE(QColor, correctIndicatorGlowColor, CorrectIndicatorGlowColor, {}, repaint())
    OBSERVABLE(QColor, wrongIndicatorGlowColor, WrongIndicatorGlowColor, {}, repaint())
    OBSERVABLE(QColor, openIndicatorGlowColor, OpenIndicatorGlowColor, {}, repaint())
    OBSERVABLE(QColor, correctIndicatorBorderGlowColor, CorrectIndicatorBorderGlowColor, {}, repaint())
    OBSERVABLE(QColor, wrongIndicatorBorderGlowColor, WrongIndicatorBorderGlowColor, {}, repaint())
    OBSERVABLE(QColor, openIndicatorBorderGlowColor, OpenIndicatorBorderGlowColor, {}, repaint())
    /// Without the rim the arcs reach the edge.
    OBSERVABLE(bool, showBorder, ShowBorder, true, repaint())
    QML_ELEMENT

public:
    explicit PercentageRing(QQuickItem *parent = nullptr);

protected:
    void paint(QPainter *painter) override;

private:
    struct ArcColors
    {
        QColor fill;
        QColor glow;
        QColor borderGlow;
    };
    void paintArc(QPainter *painter, double end, const QString &indicator, const ArcColors &own) const;
    double outerRadius() const { return showBorder() ? 36 : 42; }
};
