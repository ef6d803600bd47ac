#include "LoginView.h"

#include "ConfigContainer.h"
#include "Enum.h"
#include "IScreenServices.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "VarnApplication.h"
#include "VirtualKeyboardPopUp.h"

#include <QKeyEvent>
#include <QQuickWindow>

using namespace Qt::StringLiterals;

namespace {

/// Reasons for a refusal that the login screen tells; all others have a message of their own.
bool isLoginError(int code)
{
    switch (code) {
    case Enum::DOTNET_Failed:
    case Enum::DOTNET_LoginInvalid:
    case Enum::DOTNET_LoginLocked:
    case Enum::DOTNET_LoginAccessDenied:
    case Enum::DOTNET_QuestionMaterialVersionNotAvailable:
        return true;
    default:
        return false;
    }
}

void showInformation(const QString &key)
{
    IScreenServices::instance().showMessage({.message = SessionData::stringTable().getText(key)});
}

} // namespace

void LoginView::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    const ConfigContainer &config = SessionData::config();
    const bool isPartnerOnIOS = config.gearling() && VarnApplication::isIOS();
    if (part == txtUsername) {
        connect(txtUsername, &TextField::enter, this,
                [this] { txtPassword->forceActiveFocus(Qt::TabFocusReason); });
    } else if (part == txtPassword) {
        connect(txtPassword, &TextField::enter, this, &LoginView::onLogin);
    } else if (part == btnLogin) {
        connect(btnLogin, &PushButton::clicked, this, &LoginView::onLogin);
    } else if (part == chkStayLoggedIn) {
        chkStayLoggedIn->installEventFilter(this);
    } else if (part == btnLoginInfo) {
        btnLoginInfo->setShown(!config.tarnwickMR() && !VarnApplication::isIOS());
        connect(btnLoginInfo, &PushButton::clicked, this, &LoginView::onLoginInfo);
    } else if (part == btnRegister) {
        btnRegister->setShown(!config.tarnwickMR() && !isPartnerOnIOS);
        connect(btnRegister, &PushButton::clicked, this, &LoginView::onRegister);
    } else if (part == btnPasswordLost) {
        btnPasswordLost->setShown(!isPartnerOnIOS);
        connect(btnPasswordLost, &PushButton::clicked, this, &LoginView::onPasswordLost);
    } else if (part == btnVirtualKeyboard) {
        btnVirtualKeyboard->setShown(!config.mobile());
        connect(btnVirtualKeyboard, &PushButton::clicked, this, &LoginView::onVirtualKeyboard);
    }
}

QString LoginView::currentSkinState() const
{
    return m_loginEmptyData || isLoginError(StatusManager::instance().lastErrorCode()) ? u"LoginError"_s
                                                                                       : u"Default"_s;
}

void LoginView::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&SessionData::stringTable(), &StringTableContainer::change, this, &LoginView::refresh);
    // Once only: what is typed from now on stays, whatever else on the screen changes.
    if (s_lastUsername.isEmpty())
        s_lastUsername = SessionData::config().loginUsername();
    txtUsername->setText(s_lastUsername);
    updateTexts();
}

void LoginView::leaveScreen()
{
    closeVirtualKeyboard();
    SkinnedComponent::leaveScreen();
}

bool LoginView::eventFilter(QObject *watched, QEvent *event)
{
    // In a form, Enter sends it; the space key ticks the box.
    if (event->type() == QEvent::KeyPress) {
        const int key = static_cast<QKeyEvent *>(event)->key();
        if (key == Qt::Key_Return || key == Qt::Key_Enter) {
            onLogin();
            return true;
        }
    }
    return SkinnedComponent::eventFilter(watched, event);
}

void LoginView::updateTexts()
{
    const ConfigContainer &config = SessionData::config();
    const StringTableContainer &texts = SessionData::stringTable();
    txtUsername->setPrompt(texts.getText(config.tarnwickMR() ? u"Login.Email"_s
                                         : config.euBkfApp   ? u"Login.CommonUsername"_s
                                                             : u"Login.Username"_s));
    const StatusManager &status = StatusManager::instance();
    if (m_loginEmptyData)
        notificationBar->setText(texts.getText(u"Login.EmptyData"_s));
    else if (const int code = status.lastErrorCode(); code == Enum::DOTNET_Failed)
        // The school needs the number to help.
        notificationBar->setText(u"%1 (%2)"_s.arg(status.getErrorMessage(code)).arg(code));
    else if (code != 0)
        notificationBar->setText(status.getErrorMessage(code));
}

void LoginView::refresh()
{
    updateTexts();
    // The device's keyboard would hide what there is to read.
    takePress();
}

void LoginView::onLogin()
{
    if (IScreenServices::instance().isPopUpVisible())
        return;
    StatusManager::instance().resetLastError();
    m_loginEmptyData = txtUsername->text().isEmpty() || txtPassword->text().isEmpty();
    invalidateSkinState();
    if (m_loginEmptyData)
        return refresh();

    s_lastUsername = txtUsername->text();
    closeVirtualKeyboard();
    const QString login = SessionData::config().checkPrefix(s_lastUsername);
    txtUsername->setText(login);
    RequestManager::instance().performLogin(login, txtPassword->text(), shouldSave());
}

bool LoginView::shouldSave() const
{
    return (chkStayLoggedIn && chkStayLoggedIn->selected()) || SessionData::config().mobile();
}

void LoginView::onRegister()
{
    ConfigContainer &config = SessionData::config();
    if (config.gearling())
        return IScreenServices::instance().openAddress(QUrl(config.linkRegistration()));
    // The markers choose where the account is made, too.
    txtUsername->setText(config.checkPrefix(txtUsername->text()));
    RequestManager &requests = RequestManager::instance();
    requests.initialize(requests.requestMonitor());
    IScreenServices::instance().showPopUp(config.tarnwickMR() ? u"RegisterBoxMR"_s : u"RegisterBox"_s);
}

void LoginView::onPasswordLost()
{
    const ConfigContainer &config = SessionData::config();
    if (config.tarnwickMR())
        showInformation(u"Login.PasswordLost.ContactDrivingSchool"_s);
    else
        IScreenServices::instance().openAddress(QUrl(config.linkPasswordLost()));
}

void LoginView::onLoginInfo()
{
    showInformation(u"Info.Login"_s);
}

void LoginView::onVirtualKeyboard()
{
    if (!m_keyboardPopUp) {
        m_keyboardPopUp = new VirtualKeyboardPopUp({txtUsername, txtPassword});
        m_keyboardPopUp->setParent(this);
    }
    m_keyboardPopUp->open(window()->contentItem());
}

void LoginView::closeVirtualKeyboard()
{
    if (m_keyboardPopUp)
        m_keyboardPopUp->close();
}

#include "moc_LoginView.cpp"
