#pragma once

#include "TextField.h"
#include "TouchButton.h"
#include "ValidationNotificationBar.h"

class VirtualKeyboardPopUp;

/// The screen on which a student logs in. What comes of it is the state machine's business: it leads on, or
/// back to a new login screen that tells the reason.
class LoginView : public SkinnedComponent
{
    Q_OBJECT
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    void partAdded(const SkinPartBase &part) override;
    QString currentSkinState() const override;
    void enterScreen() override;
    void leaveScreen() override;
    bool eventFilter(QObject *watched, QEvent *event) override;

    SkinPart<TextField> txtUsername{this, "txtUsername", SkinPartBase::Required};
    SkinPart<TextField> txtPassword{this, "txtPassword", SkinPartBase::Required};
    SkinPart<TouchButton> btnLogin{this, "btnLogin", SkinPartBase::Required};
    SkinPart<TouchButton> btnLoginInfo{this, "btnLoginInfo", SkinPartBase::Required};
    SkinPart<TouchButton> btnRegister{this, "btnRegister", SkinPartBase::Required};
    SkinPart<TouchButton> btnPasswordLost{this, "btnPasswordLost", SkinPartBase::Required};
    SkinPart<ValidationNotificationBar> notificationBar{this, "notificationBar", SkinPartBase::Required};
    SkinPart<TouchButton> chkStayLoggedIn{this, "chkStayLoggedIn"};
    SkinPart<TouchButton> btnVirtualKeyboard{this, "btnVirtualKeyboard"};

private:
    void updateTexts();
    void refresh();
    void onLogin();
    void onRegister();
    void onPasswordLost();
    void onLoginInfo();
    void onVirtualKeyboard();
    void closeVirtualKeyboard();
    /// A phone or tablet belongs to one student, who should not have to log in each time.
    bool shouldSave() const;

    /// As it was typed last, for the screen after a refused log-in.
    static inline QString s_lastUsername;

    bool m_loginEmptyData = false;
    /// Made when it is first asked for.
    VirtualKeyboardPopUp *m_keyboardPopUp = nullptr;
};
