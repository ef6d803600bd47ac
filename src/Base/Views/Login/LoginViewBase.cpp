#include "LoginViewBase.h"

#include "Accessors.h"
#include "ConfigContainer.h"
#include "Edition.h"
#include "Enum.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "ISocialManager.h"
#include "RequestManager.h"
#include "SocialLogin.h"
#include "StatusManager.h"
#include "Texts.h"
#include "VirtualKeyboardPopUp.h"

#include <QQuickWindow>

using namespace Qt::StringLiterals;

namespace {

/// Reasons for a refusal that the login screen tells; all others have a message of their own.
bool isLoginError(int code)
{
    switch (code) {
    case Enum::DOTNET_Failed:
    case Enum::DOTNET_LoginInvalid:
    case Enum::DOTNET_LoginExpired:
    case Enum::DOTNET_LoginLocked:
    case Enum::DOTNET_LoginAccessDenied:
    case Enum::DOTNET_QuestionMaterialVersionNotAvailable:
    case Enum::FACEBOOK_LOGIN_FAILED:
    case Enum::FACEBOOK_LOGIN_CANCELED:
    case Enum::FACEBOOK_REQUEST_FAILED:
    case Enum::FACEBOOK_TOKEN_REQUEST_FAILED:
        return true;
    default:
        return false;
    }
}

} // namespace

QString LoginViewBase::currentSkinState() const
{
    return m_loginEmptyData || isLoginError(errorCode()) ? u"LoginError"_s : u"Default"_s;
}

void LoginViewBase::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &LoginViewBase::refresh);
    updateTexts();
}

void LoginViewBase::leaveScreen()
{
    leaveNetwork();
    closeVirtualKeyboard();
    m_errorCode = 0;
    SkinnedComponent::leaveScreen();
}

int LoginViewBase::errorCode() const
{
    const int code = status().lastErrorCode();
    return code != 0 ? code : m_errorCode;
}

void LoginViewBase::updateTexts()
{
    m_errorCode = errorCode();
    if (m_loginEmptyData)
        notificationBar->setText(getText(emptyDataKey()));
    else if (m_errorCode == Enum::DOTNET_Failed)
        // The school needs the number to help.
        notificationBar->setText(u"%1 (%2)"_s.arg(status().getErrorMessage(m_errorCode)).arg(m_errorCode));
    else if (m_errorCode != 0)
        notificationBar->setText(status().getErrorMessage(m_errorCode));
}

QString LoginViewBase::usernamePrompt()
{
    return getText(edition().accountsBySchool ? u"Login.Email"_s
                   : config().euBkfApp        ? u"Login.CommonUsername"_s
                                              : u"Login.Username"_s);
}

void LoginViewBase::refresh()
{
    updateTexts();
    // The device's keyboard would hide what there is to read.
    takePress();
    QQuickItem *first = isKeyboardAtWork() ? firstControl() : nullptr;
    if (first)
        first->forceActiveFocus(Qt::TabFocusReason);
}

bool LoginViewBase::begin(bool isComplete)
{
    if (screen().isPopUpVisible())
        return false;
    status().resetLastError();
    m_errorCode = 0;
    m_loginEmptyData = !isComplete;
    invalidateSkinState();
    if (isComplete)
        closeVirtualKeyboard();
    else
        refresh();
    return isComplete;
}

bool LoginViewBase::begin(TextField &username, const TextField &password, QString &lastUsername)
{
    // Keyboards add a blank to the address that they suggest.
    const QString typed = username.text().trimmed();
    if (!begin(!typed.isEmpty() && !password.text().isEmpty()))
        return false;
    lastUsername = typed;
    username.setText(config().checkPrefix(typed));
    return true;
}

void LoginViewBase::logInWithNetwork(const QString &login, const QString &password)
{
    // Both pages of two quick taps lead here.
    const std::pair account{login, password};
    if (m_socialLogin && account == m_networkAccount && m_socialLogin->showPageAgain())
        return;
    leaveNetwork();
    m_networkAccount = account;
    m_socialLogin = status().social().authenticateWithFacebook(this);
    connect(m_socialLogin, &SocialLogin::failed, this, &LoginViewBase::showNetworkError);
    connect(m_socialLogin, &SocialLogin::succeeded, this, [this, login, password] {
        const Request *request = requests().facebookLogin(*m_socialLogin, login, password);
        connect(request, &Request::done, this, [this, request] { onTokenAnswer(*request); });
        connect(request, &Request::failed, this, [this, request, login, password] {
            leaveNetwork();
            if (!request->isDropped())
                askForRetry(*request, [this, login, password] { logInWithNetwork(login, password); });
        });
    });
}

void LoginViewBase::askForRetry(const Request &request, const std::function<void()> &retry)
{
    const int code = request.event().resultCode();
    screen().showMessage({.message = status().getErrorMessage(code ? code : Enum::DOTNET_ENetTimeOut),
                          .icon = MessageRequest::Icon::SadSmiley,
                          .yesLabel = getText(u"Command.Retry"_s),
                          .noLabel = getText(u"Command.Close"_s),
                          .subject = this,
                          .yes = retry});
}

void LoginViewBase::leaveNetwork()
{
    delete m_socialLogin;
}

void LoginViewBase::onTokenAnswer(const Request &request)
{
    const RequestEvent &answer = request.event();
    if (answer.tokenResult() == "Success"_L1)
        requests().performLogin(u"$TOKEN$"_s, answer.tokenUrl(), shouldSave());
    else if (answer.tokenResult() == "NotFound"_L1)
        onUnknownProfile();
    else
        showNetworkError(Enum::FACEBOOK_TOKEN_REQUEST_FAILED);
}

void LoginViewBase::onUnknownProfile()
{
    showNetworkError(Enum::FACEBOOK_TOKEN_REQUEST_FAILED);
}

void LoginViewBase::showNetworkError(int code)
{
    status().setLastErrorCode(code);
    m_loginEmptyData = false;
    invalidateSkinState();
    refresh();
}

void LoginViewBase::openVirtualKeyboard(const QList<QQuickItem *> &fields)
{
    if (!m_keyboardPopUp) {
        m_keyboardPopUp = new VirtualKeyboardPopUp(fields);
        m_keyboardPopUp->setParent(this);
    }
    m_keyboardPopUp->open(window()->contentItem());
}

void LoginViewBase::closeVirtualKeyboard()
{
    if (m_keyboardPopUp)
        m_keyboardPopUp->close();
}

#include "moc_LoginViewBase.cpp"
