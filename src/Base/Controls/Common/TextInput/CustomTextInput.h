#pragma once

#include <QColor>

#include "Fill.h"
#include "PushButton.h"
#include "TextField.h"
#include "Theme.h"

/// A form's input, which shows errors and the focus by its border. A password can be seen for as long as a
/// button is held.
class CustomTextInput : public TextField
{
    Q_OBJECT
    Q_PROPERTY(bool error READ isError NOTIFY isErrorChanged)
    /// Counts only for an input that masks its text when it gets its skin.
    OBSERVABLE(bool, showPasswordButtonEnabled, ShowPasswordButtonEnabled, false)
    OBSERVABLE(Fill, customBackgroundFill, CustomBackgroundFill,
               Theme::instance().fill(QStringLiteral("defaultTextInputBackgroundFill")))
    OBSERVABLE(QColor, customBorderColor, CustomBorderColor,
               Theme::instance().color(QStringLiteral("defaultTextInputBorderColor")))
    OBSERVABLE(QColor, customFocusBorderColor, CustomFocusBorderColor,
               Theme::instance().color(QStringLiteral("defaultTextInputFocusedBorderColor")))
    OBSERVABLE(QColor, customErrorBordercolor, CustomErrorBordercolor,
               Theme::instance().color(QStringLiteral("defaultTextInputErrorBorderColor")))
    QML_ELEMENT

public:
    explicit CustomTextInput(QQuickItem *parent = nullptr);

    void setShowPassword(bool showPassword);

signals:
    /// The button is held, or no longer.
    void showPassword(bool showPassword);

protected:
    /// "error" or "focused" before the states of every text input.
    QString currentSkinState() const override;
    void partAdded(const SkinPartBase &part) override;

    SkinPart<PushButton> showHidePassword{this, "showHidePassword"};
    SkinPart<QQuickItem> rectClosed{this, "rectClosed"};
    SkinPart<QQuickItem> rectOpen{this, "rectOpen"};

private:
    void onButton(bool isHeld);
};
