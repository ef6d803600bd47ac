#pragma once

#include <QVariant>

#include "PaintedDisplay.h"
#include "Symbol.h"

/// Shows a picture of the app by its name in the symbol table, or one from a file. Set only one side, and the
/// other follows its proportions. A single-colour symbol is painted with a fill, and turns round in
/// right-to-left languages when it points somewhere.
class SWFSymbol : public PaintedDisplay
{
    Q_OBJECT
    /// Empty shows nothing.
    OBSERVABLE(QString, source, Source, {}, load())
    /// A colour or a fill.
    OBSERVABLE(QVariant, fill, Fill, {}, repaint())
    /// "ltr" or "rtl" holds the symbol's direction; empty follows the layout around it.
    OBSERVABLE(QString, layoutDirection, LayoutDirection, {}, repaint())
    QML_ELEMENT

public:
    using PaintedDisplay::PaintedDisplay;

protected:
    void paint(QPainter *painter) override;
    Look look() const override { return {{fill()}, m_symbol.picture.key()}; }
    bool isMirrored() const override;
    void componentComplete() override;
    void geometryChange(const QRectF &newGeometry, const QRectF &oldGeometry) override;

private:
    void load();
    void keepProportions();

    Symbol m_symbol;
};
