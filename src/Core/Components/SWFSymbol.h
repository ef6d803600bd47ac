#pragma once

#include <QVariant>

#include "PaintedDisplay.h"
#include "Picture.h"

/// Shows a picture of the app by its name in the symbol table, or one from a file. Set only one side, and the
/// other follows its proportions. A single-colour symbol is painted with a fill, and turns round in
/// right-to-left languages when it points somewhere.
class SWFSymbol : public PaintedDisplay
{
    Q_OBJECT
    /// Empty shows nothing.
    Q_PROPERTY(QString source READ source WRITE setSource NOTIFY sourceChanged)
    /// A colour or a fill.
    Q_PROPERTY(QVariant fill READ fill WRITE setFill NOTIFY fillChanged)
    /// "ltr" or "rtl" holds the symbol's direction; empty follows the layout around it.
    Q_PROPERTY(
        QString layoutDirection READ layoutDirection WRITE setLayoutDirection NOTIFY layoutDirectionChanged)
    QML_ELEMENT

public:
    using PaintedDisplay::PaintedDisplay;

    QString source() const { return m_source; }
    void setSource(const QString &source);
    QVariant fill() const { return m_fill; }
    void setFill(const QVariant &fill);
    QString layoutDirection() const { return m_layoutDirection; }
    void setLayoutDirection(const QString &direction);

    /// The names of all symbols.
    static QStringList symbols();

signals:
    void sourceChanged();
    void fillChanged();
    void layoutDirectionChanged();

protected:
    void paint(QPainter *painter) override;
    bool isMirrored() const override;
    void componentComplete() override;
    void geometryChange(const QRectF &newGeometry, const QRectF &oldGeometry) override;

private:
    void keepProportions();

    QString m_source;
    QVariant m_fill;
    QString m_layoutDirection;
    Picture m_picture;
    bool m_isSingleColor = false;
    bool m_pointsSomewhere = false;
};
