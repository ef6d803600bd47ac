#pragma once

#include "LoginViewBase.h"

/// The log-in of the pretest: by name and date of birth, or as a guest.
class LoginMidwayView : public LoginViewBase
{
    Q_OBJECT
    QML_ELEMENT

public:
    using LoginViewBase::LoginViewBase;

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    QString emptyDataKey() const override { return QStringLiteral("LoginMidway.EmptyData"); }

    SkinPart<TextField> txtFirstname{this, "txtFirstname", SkinPartBase::Required};
    SkinPart<TextField> txtLastname{this, "txtLastname", SkinPartBase::Required};
    SkinPart<TextField> txtDay{this, "txtDay", SkinPartBase::Required};
    SkinPart<TextField> txtMonth{this, "txtMonth", SkinPartBase::Required};
    SkinPart<TextField> txtYear{this, "txtYear", SkinPartBase::Required};
    SkinPart<TouchButton> btnLogin{this, "btnLogin", SkinPartBase::Required};
    SkinPart<TouchButton> btnGuestLogin{this, "btnGuestLogin", SkinPartBase::Required};
    SkinPart<TouchButton> btnCreateAccount{this, "btnCreateAccount", SkinPartBase::Required};
    SkinPart<TouchButton> btnShowHelp{this, "btnShowHelp", SkinPartBase::Required};
    SkinPart<TouchButton> btnVirtualKeyboard{this, "btnVirtualKeyboard", SkinPartBase::Required};

private:
    QList<TextField *> fields() const { return {txtFirstname, txtLastname, txtDay, txtMonth, txtYear}; }
    void onLogin();
    void onCreateAccount();
    void onShowHelp();
    /// Null unless day, month and year are numbers. Days beyond the month roll over.
    QString birthday() const;
    static void logIn(const QString &login, const QString &loginType);

    /// What the log-in under way was made of: after a refusal the student corrects it on a new screen.
    static inline QStringList s_typed;
};
