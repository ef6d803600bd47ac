#pragma once

#include "Observable.h"
#include "SWFSymbol.h"
#include "TouchButton.h"

/// A button with an icon and a graphic, each given as a symbol. Both outlive the skin: each skin gets them.
class IconButton : public TouchButton
{
    Q_OBJECT
    Q_PROPERTY(QString iconSource READ iconSource WRITE setIconSource NOTIFY iconSourceChanged)
    Q_PROPERTY(QString graphicSource READ graphicSource WRITE setGraphicSource NOTIFY graphicSourceChanged)
    OBSERVABLE(double, iconScale, IconScale, 1)
    /// "ltr" keeps the icon as it is in every language; empty follows the layout around it.
    OBSERVABLE(QString, iconLayoutDirection, IconLayoutDirection, {})
    OBSERVABLE(bool, showBackground, ShowBackground, true)
    QML_ELEMENT

public:
    using TouchButton::TouchButton;

    QString iconSource() const { return m_iconSource; }
    void setIconSource(const QString &symbol);
    QString graphicSource() const { return m_graphicSource; }
    void setGraphicSource(const QString &symbol);

signals:
    void iconSourceChanged();
    void graphicSourceChanged();

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<SWFSymbol> iconMask{this, "iconMask"};
    SkinPart<SWFSymbol> graphic{this, "graphic"};

private:
    QString m_iconSource;
    QString m_graphicSource;
};
