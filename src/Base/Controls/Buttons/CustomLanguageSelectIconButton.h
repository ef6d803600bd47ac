#pragma once

#include <QColor>

#include "ChoiceIconButton.h"

/// Offers a language by its flag and its name.
class CustomLanguageSelectIconButton : public ChoiceIconButton
{
    Q_OBJECT
    OBSERVABLE(bool, showBorder, ShowBorder, true)
    OBSERVABLE(bool, showOuterBorder, ShowOuterBorder, true)
    OBSERVABLE(QColor, fontColorSelected, FontColorSelected, 0xFFFFFF)
    OBSERVABLE(Fill, backGroundDown, BackGroundDown, fillOf(QStringLiteral("buttonInvisibleFill")))
    OBSERVABLE(Fill, backGroundDownSelected, BackGroundDownSelected, fillOf(QStringLiteral("buttonInvisibleFill")))
    OBSERVABLE(Fill, backGroundOver, BackGroundOver, fillOf(QStringLiteral("buttonInvisibleFill")))
    OBSERVABLE(Fill, iconOuterBorder, IconOuterBorder, 0x000000)
    OBSERVABLE(Fill, iconBorder, IconBorder, 0x9A9A9A)
    QML_ELEMENT

public:
    using ChoiceIconButton::ChoiceIconButton;
};
