#pragma once

#include "LoginViewBase.h"

/// Connects the student's profile at the social network with an account, and logs in to that one.
class FacebookConnectView : public LoginViewBase
{
    Q_OBJECT
    QML_ELEMENT

public:
    using LoginViewBase::LoginViewBase;

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void updateTexts() override;

    SkinPart<QQuickItem> labelLogin{this, "labelLogin", SkinPartBase::Required};
    SkinPart<TextField> txtUsername{this, "txtUsername", SkinPartBase::Required};
    SkinPart<TextField> txtPassword{this, "txtPassword", SkinPartBase::Required};
    SkinPart<TouchButton> btnLoginInfo{this, "btnLoginInfo", SkinPartBase::Required};
    SkinPart<TouchButton> btnLogin{this, "btnLogin", SkinPartBase::Required};
    SkinPart<QQuickItem> labelRegister{this, "labelRegister", SkinPartBase::Required};
    SkinPart<TouchButton> btnRegister{this, "btnRegister", SkinPartBase::Required};

private:
    void onLogin();

    /// As it was typed last.
    static inline QString s_lastUsername;
};
