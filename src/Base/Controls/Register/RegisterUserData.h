#pragma once

#include <QPointer>

#include "IValidate.h"
#include "IconButton.h"
#include "TextField.h"

class Request;

/// Asks for the name of a new student, for the address that becomes the login, and for the password.
class RegisterUserData : public IValidate
{
    Q_OBJECT
    QML_ELEMENT

public:
    using IValidate::IValidate;

    QString firstName() const { return textOf(txtFirstName); }
    QString lastName() const { return textOf(txtLastName); }
    QString email() const { return textOf(txtEmail); }
    /// As it was typed: the log-in takes it with the same blanks.
    QString passWord() const { return txtPwd->text(); }

    void validateData() override;
    bool dataEntered() const override;
    /// The service has refused the account with that code.
    void notValidData(int resultCode);

signals:
    /// The Enter key in the last field, with all of them filled.
    void submitted();

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<TextField> txtFirstName{this, "txtFirstName", SkinPartBase::Required};
    SkinPart<TextField> txtLastName{this, "txtLastName", SkinPartBase::Required};
    SkinPart<TextField> txtEmail{this, "txtEmail", SkinPartBase::Required};
    /// Where the address is typed once only, it follows txtEmail.
    SkinPart<TextField> txtEmail2{this, "txtEmail2", SkinPartBase::Required};
    SkinPart<TextField> txtPwd{this, "txtPwd", SkinPartBase::Required};
    SkinPart<TextField> txtPwd2{this, "txtPwd2", SkinPartBase::Required};
    // Each shows and hides both passwords.
    SkinPart<PushButton> grpShowHidePassword{this, "grpShowHidePassword"};
    SkinPart<PushButton> grpShowHidePassword2{this, "grpShowHidePassword2"};
    SkinPart<QQuickItem> rectClosed{this, "rectClosed"};
    SkinPart<QQuickItem> rectOpen{this, "rectOpen"};
    SkinPart<QQuickItem> rectClosed2{this, "rectClosed2"};
    SkinPart<QQuickItem> rectOpen2{this, "rectOpen2"};
    SkinPart<IconButton> btnGeneratePassword{this, "btnGeneratePassword"};
    /// Shows the errors inside the step; without it the wizard does.
    SkinPart<QQuickItem> lblErrorMessage{this, "lblErrorMessage"};

private:
    static QString textOf(const TextField *field);
    static bool isEmailAddress(const QString &text);
    QList<TextField *> fields() const;
    void leaveField(const TextField *field);

    /// Marks the fields and adds the text of that key to the message.
    void addError(const QList<TextField *> &fields, const QString &key);
    void onEmailChecked();
    void report();
    void setPasswordsShown(bool shown);
    void generatePassword();

    /// What the check that is under way has found, one line for each error.
    QStringList m_errors;
    /// Addresses that belong to an account already.
    QStringList m_existEmails;
    QPointer<const Request> m_emailCheck;
};
