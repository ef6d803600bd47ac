#pragma once

#include "TextField.h"
#include "TouchButton.h"
#include "ValidationNotificationBar.h"

class VirtualKeyboardPopUp;

/// Base of the log-in screens: they tell why the last attempt has failed, and have a keyboard of their own.
class LoginViewBase : public SkinnedComponent
{
    Q_OBJECT

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    QString currentSkinState() const override;
    void enterScreen() override;
    void leaveScreen() override;

    virtual void updateTexts();
    /// The key of what a student is told who leaves a field empty.
    virtual QString emptyDataKey() const { return QStringLiteral("Login.EmptyData"); }

    /// Forgets the last error. False when the log-in cannot begin, which the screen tells.
    bool begin(bool isComplete);

    /// Types into the fields in this order.
    void openVirtualKeyboard(const QList<QQuickItem *> &fields);
    void closeVirtualKeyboard();

    SkinPart<ValidationNotificationBar> notificationBar{this, "notificationBar", SkinPartBase::Required};

private:
    void refresh();

    bool m_loginEmptyData = false;
    /// Made when it is first asked for.
    VirtualKeyboardPopUp *m_keyboardPopUp = nullptr;
};
