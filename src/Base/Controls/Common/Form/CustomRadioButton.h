#pragma once

#include <QColor>

#include "RadioButton.h"
#include "Theme.h"

/// A radio button that brings its size and its colours. Those of the theme are the ones it was made with.
class CustomRadioButton : public RadioButton
{
    Q_OBJECT
    OBSERVABLE(int, radioSize, RadioSize, 32)
    OBSERVABLE(QColor, borderColor, BorderColor, 0x9B9B9B)
    OBSERVABLE(QColor, borderColorSelected, BorderColorSelected,
               Theme::instance().color(QStringLiteral("contentIconFill")))
    OBSERVABLE(QColor, fontColorSelected, FontColorSelected,
               Theme::instance().color(QStringLiteral("themeFontColorSelected")))
    QML_ELEMENT

public:
    using RadioButton::RadioButton;
};
