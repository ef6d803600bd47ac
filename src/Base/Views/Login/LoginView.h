#pragma once

#include "LoginViewBase.h"

/// The screen on which a student logs in. What comes of it is the state machine's business: it leads on, or
/// back to a new login screen that tells the reason.
class LoginView : public LoginViewBase
{
    Q_OBJECT
    QML_ELEMENT

public:
    using LoginViewBase::LoginViewBase;

    /// The password, where the name is there already.
    QQuickItem *firstControl() const override;

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void updateTexts() override;
    bool eventFilter(QObject *watched, QEvent *event) override;
    void onUnknownProfile() override;
    /// A phone or tablet belongs to one student, who should not have to log in each time.
    bool shouldSave() const override;

    SkinPart<TextField> txtUsername{this, "txtUsername", SkinPartBase::Required};
    SkinPart<TextField> txtPassword{this, "txtPassword", SkinPartBase::Required};
    SkinPart<TouchButton> btnLogin{this, "btnLogin", SkinPartBase::Required};
    SkinPart<TouchButton> btnLoginInfo{this, "btnLoginInfo", SkinPartBase::Required};
    SkinPart<TouchButton> btnRegister{this, "btnRegister", SkinPartBase::Required};
    SkinPart<TouchButton> btnPasswordLost{this, "btnPasswordLost", SkinPartBase::Required};
    SkinPart<TouchButton> chkStayLoggedIn{this, "chkStayLoggedIn"};
    SkinPart<TouchButton> btnVirtualKeyboard{this, "btnVirtualKeyboard"};
    SkinPart<TouchButton> btnFacebookLogin{this, "btnFacebookLogin"};

private:
    void onLogin();
    void onRegister();
    void onPasswordLost();
    void onLoginInfo();
    void onFacebookLogin();

    /// As it was typed last, for the screen after a refused log-in.
    static inline QString s_lastUsername;
};
