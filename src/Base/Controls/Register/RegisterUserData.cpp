#include "RegisterUserData.h"

#include "Accessors.h"
#include "ConfigContainer.h"
#include "Enum.h"
#include "GetText.h"
#include "PasswordUtil.h"
#include "RegistrationDataContainer.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StringUtil.h"
#include "WriteLabel.h"

#include <QRegularExpression>

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {
constexpr int MINIMUM_PASSWORD_LENGTH = 5;
}

QString RegisterUserData::textOf(const TextField *field)
{
    return field->text().trimmed();
}

bool RegisterUserData::isEmailAddress(const QString &text)
{
    static const QRegularExpression pattern(
        uR"(\A(?:[^<>()\[\]\\.,;:\s@"]+(?:\.[^<>()\[\]\\.,;:\s@"]+)*|".+")@)"
        uR"((?:\[\d{1,3}\.\d{1,3}\.\d{1,3}\.\d{1,3}\]|(?:[a-z\d-]+\.)+[a-z]{2,})\z)"_s,
        QRegularExpression::CaseInsensitiveOption);
    return pattern.match(ConfigContainer::withoutPrefix(text)).hasMatch();
}

QList<TextField *> RegisterUserData::fields() const
{
    return {txtFirstName, txtLastName, txtEmail, txtEmail2, txtPwd, txtPwd2};
}

void RegisterUserData::partAdded(const SkinPartBase &part)
{
    IValidate::partAdded(part);
    onClick(part, btnGeneratePassword, &RegisterUserData::generatePassword);
    for (const SkinPart<PushButton> *toggle : {&grpShowHidePassword, &grpShowHidePassword2}) {
        if (part == *toggle)
            connect(*toggle, &PushButton::clicked, this,
                    [this] { setPasswordsShown(txtPwd->displayAsPassword()); });
    }
    for (const SkinPart<TextField> *field :
         {&txtFirstName, &txtLastName, &txtEmail, &txtEmail2, &txtPwd, &txtPwd2}) {
        if (part != *field)
            continue;
        connect(*field, &TextField::textChanged, this, &RegisterUserData::dataChanged);
        connect(*field, &TextField::enter, this, [this, field] { leaveField(*field); });
    }
}

void RegisterUserData::leaveField(const TextField *field)
{
    const QList<TextField *> all = fields();
    for (qsizetype i = all.indexOf(field) + 1; i < all.size(); ++i) {
        if (all[i]->isVisible())
            return all[i]->forceActiveFocus(Qt::TabFocusReason);
    }
    if (dataEntered())
        emit submitted();
}

bool RegisterUserData::dataEntered() const
{
    return std::ranges::none_of(fields(), [](const TextField *field) { return textOf(field).isEmpty(); });
}

void RegisterUserData::addError(const QList<TextField *> &fields, const QString &key)
{
    for (TextField *field : fields)
        field->setIsError(true);
    m_errors += getText(key);
}

void RegisterUserData::validateData()
{
    const QList<TextField *> emails{txtEmail, txtEmail2};
    const QList<TextField *> passwords{txtPwd, txtPwd2};
    m_errors.clear();
    writeLabel(lblErrorMessage, {});
    QList<TextField *> empty;
    for (TextField *field : fields()) {
        field->setIsError(false);
        if (textOf(field).isEmpty())
            empty += field;
    }
    if (!empty.isEmpty())
        addError(empty, u"CreateAccount.enterAlldata"_s);

    const QString address = email();
    const QString address2 = textOf(txtEmail2);
    const bool isAddress = isEmailAddress(address);
    const bool exists = m_existEmails.contains(address);
    if (!address.isEmpty() && !address2.isEmpty()) {
        if (!isAddress || !isEmailAddress(address2))
            addError(emails, u"CreateAccount.InfoMessageInValidEmail"_s);
        if (address != address2)
            addError(emails, u"CreateAccount.error.emailRepetition"_s);
    }
    if (exists)
        addError(emails, u"CreateAccount.error.mailaddressfound"_s);

    const QString password = passWord();
    const QString password2 = txtPwd2->text();
    if (!password.isEmpty() && password.size() < MINIMUM_PASSWORD_LENGTH) {
        addError(passwords, u"CreateAccount.error.pwdlength"_s);
        m_errors.last() = StringUtil::fill(m_errors.last(), QString::number(MINIMUM_PASSWORD_LENGTH));
    }
    if (!password.isEmpty() && !password2.isEmpty() && password != password2)
        addError(passwords, u"CreateAccount.error.passwordRepetition"_s);

    if (!isAddress || exists)
        return report();
    const Request *request = requests().registerCheckEmailAddress(address);
    m_emailCheck = request;
    connect(request, &Request::done, this, [this, request] {
        // The address may be another one by now.
        if (m_emailCheck == request)
            onEmailChecked();
    });
}

void RegisterUserData::onEmailChecked()
{
    const QList<TextField *> emails{txtEmail, txtEmail2};
    const QString result = SessionData::registrationData().verifyEmailAddressResult();
    if (result == Enum::VERIFY_EMAIL_ADDRESS_RESULT_Forbidden) {
        addError(emails, u"CreateAccount.error.code"_s);
    } else if (result == Enum::VERIFY_EMAIL_ADDRESS_RESULT_EmailAddressAlreadyUsed) {
        addError(emails, u"CreateAccount.error.mailaddressfound"_s);
        m_existEmails += email();
    } else if (result == Enum::VERIFY_EMAIL_ADDRESS_RESULT_EmailAddressNotValid) {
        addError(emails, u"CreateAccount.InfoMessageInValidEmail"_s);
    } else if (result == Enum::VERIFY_EMAIL_ADDRESS_RESULT_Success) {
        setPasswordsShown(false);
    } else {
        addError(emails, u"Error.Failed"_s);
    }
    report();
}

void RegisterUserData::report()
{
    const QString message = m_errors.join(u'\n');
    if (m_errors.isEmpty())
        emit checked(true, {});
    else if (lblErrorMessage)
        writeLabel(lblErrorMessage, message);
    else
        emit checked(false, message);
}

void RegisterUserData::notValidData(int resultCode)
{
    if (resultCode == Enum::DOTNET_LoginExists && !m_existEmails.contains(email()))
        m_existEmails += email();
    if (resultCode == Enum::DOTNET_LoginExists || resultCode == Enum::DOTNET_EmailAddressNotValid) {
        txtEmail->setIsError(true);
        txtEmail2->setIsError(true);
    } else if (resultCode == Enum::DOTNET_InvalidPassword) {
        txtPwd->setIsError(true);
        txtPwd2->setIsError(true);
    }
    emit checked(false, status().getErrorMessage(resultCode));
}

void RegisterUserData::setPasswordsShown(bool shown)
{
    txtPwd->setDisplayAsPassword(!shown);
    txtPwd2->setDisplayAsPassword(!shown);
    for (QQuickItem *closed : std::initializer_list<QQuickItem *>{rectClosed, rectClosed2}) {
        if (closed)
            closed->setVisible(shown);
    }
    for (QQuickItem *open : std::initializer_list<QQuickItem *>{rectOpen, rectOpen2}) {
        if (open)
            open->setVisible(!shown);
    }
}

void RegisterUserData::generatePassword()
{
    const QString password = PasswordUtil::GeneratePassword();
    txtPwd->setText(password);
    txtPwd2->setText(password);
}

#include "moc_RegisterUserData.cpp"
