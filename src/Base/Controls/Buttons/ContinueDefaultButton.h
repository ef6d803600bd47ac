#pragma once

#include <QColor>

#include "ContinueButton.h"
#include "Theme.h"

/// The button of a screen's main action. It takes its label's colour from the theme when it is made and keeps
/// it.
class ContinueDefaultButton : public ContinueButton
{
    Q_OBJECT
    OBSERVABLE(QColor, labelColor, LabelColor, Theme::instance().color(QStringLiteral("tileDarkFontColor")))
    /// 0 for the usual one.
    OBSERVABLE(double, labelSize, LabelSize, 0)
    QML_ELEMENT

public:
    using ContinueButton::ContinueButton;
};
