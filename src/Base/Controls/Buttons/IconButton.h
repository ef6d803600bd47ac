#pragma once

#include "SWFSymbol.h"
#include "TouchButton.h"

/// A button with an icon and a graphic, each given as a symbol. Both outlive the skin: each skin gets them.
class IconButton : public TouchButton
{
    Q_OBJECT
    OBSERVABLE(QString, iconSource, IconSource, {}, if (iconMask) iconMask->setSource(m_iconSource))
    OBSERVABLE(QString, graphicSource, GraphicSource, {}, if (graphic) graphic->setSource(m_graphicSource))
    OBSERVABLE(double, iconScale, IconScale, 1)
    /// "ltr" keeps the icon as it is in every language; empty follows the layout around it.
    OBSERVABLE(QString, iconLayoutDirection, IconLayoutDirection, {})
    OBSERVABLE(bool, showBackground, ShowBackground, true)
    /// Something new waits behind the button, for skins that have a mark for it.
    OBSERVABLE(bool, showNotification, ShowNotification, false)
    QML_ELEMENT

public:
    using TouchButton::TouchButton;

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<SWFSymbol> iconMask{this, "iconMask"};
    SkinPart<SWFSymbol> graphic{this, "graphic"};
};
