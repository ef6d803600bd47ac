#pragma once

#include <QColor>

#include "IconButton.h"

/// An icon button whose colours each screen chooses, with room for a second icon.
class CustomIconButton : public IconButton
{
    Q_OBJECT
    OBSERVABLE(double, backgroundAlpha, BackgroundAlpha, 0)
    OBSERVABLE(bool, hideBorder, HideBorder, false)
    OBSERVABLE(QColor, buttonFillColor, ButtonFillColor, 0xFFFFFF)
    /// The colour of the shadow.
    OBSERVABLE(QColor, buttonDropShadowFilter, ButtonDropShadowFilter, 0x5E9B5E)
    OBSERVABLE(QColor, iconColor, IconColor, 0x007BFF)
    /// Without the label the icon stands in the middle.
    OBSERVABLE(bool, showLabel, ShowLabel, true)
    OBSERVABLE(QString, iconSource2, IconSource2, {})
    OBSERVABLE(double, icon2Scale, Icon2Scale, 1)
    OBSERVABLE(QColor, icon2Color, Icon2Color, Qt::black)
    // The theme's, as it is when the button is made.
    OBSERVABLE(QColor, buttonBorderColor, ButtonBorderColor, themeBorderColor())
    OBSERVABLE(QColor, buttonBorderColorDown, ButtonBorderColorDown, themeBorderColor())
    OBSERVABLE(QColor, buttonBorderColorOver, ButtonBorderColorOver, themeBorderColor())
    QML_ELEMENT

public:
    using IconButton::IconButton;

private:
    static QColor themeBorderColor();
};
