#pragma once

#include <QColor>

#include "ChoiceIconButton.h"

/// Offers a licence class by its vehicle.
class VClassSelectIconButton : public ChoiceIconButton
{
    Q_OBJECT
    OBSERVABLE(QColor, fontColorSelected, FontColorSelected,
               Theme::instance().color(QStringLiteral("themeFontColorSelected")))
    QML_ELEMENT

public:
    using ChoiceIconButton::ChoiceIconButton;
};
