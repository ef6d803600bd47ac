#pragma once

#include "TouchButton.h"

/// Stands for a language, with its flag.
class LanguageButton : public TouchButton
{
    Q_OBJECT
    /// Such as "EN".
    OBSERVABLE(QString, languageKey, LanguageKey, {})
    Q_PROPERTY(QString flag READ flag NOTIFY languageKeyChanged)
    OBSERVABLE(double, iconScale, IconScale, 1.4)
    QML_ELEMENT

public:
    using TouchButton::TouchButton;

    /// The name of its picture; empty for a language without one.
    QString flag() const;
};
