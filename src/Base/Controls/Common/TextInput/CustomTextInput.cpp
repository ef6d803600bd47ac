/*
 * Chooses the border state from error and focus, and shows a password in plain text while its
 * button is held. Press and release share one handler, which switches the mask and both icons
 * together before it tells listeners.
 */
#include "CustomTextInput.h"

using namespace Qt::StringLiterals;

CustomTextInput::CustomTextInput(QQuickItem *parent) : TextField(parent)
{
    setFocusSkin(u"EmptyFocusSkin"_s);
    connect(this, &CustomTextInput::focusChange, this, [this] { invalidateSkinState(); });
}

QString CustomTextInput::currentSkinState() const
{
    return isError() ? u"error"_s : isFocused() ? u"focused"_s : TextField::currentSkinState();
}

void CustomTextInput::partAdded(const SkinPartBase &part)
{
    TextField::partAdded(part);
    // An input that does not mask its text has nothing to reveal. The flag is cleared first
    // because the button reads it just below.
    if (!displayAsPassword())
        setShowPasswordButtonEnabled(false);
    if (part == showHidePassword) {
        showHidePassword->setShown(showPasswordButtonEnabled());
        connect(showHidePassword, &PushButton::pressed, this, [this] { onButton(true); });
        connect(showHidePassword, &PushButton::released, this, [this] { onButton(false); });
    }
}

void CustomTextInput::setShowPassword(bool showPassword)
{
    if (rectClosed)
        rectClosed->setVisible(!showPassword);
    if (rectOpen)
        rectOpen->setVisible(showPassword);
    setDisplayAsPassword(!showPassword);
}

void CustomTextInput::onButton(bool isHeld)
{
    setShowPassword(isHeld);
    emit showPassword(isHeld);
}

#include "moc_CustomTextInput.cpp"
