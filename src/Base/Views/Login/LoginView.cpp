#include "LoginView.h"

#include "Accessors.h"
#include "ConfigContainer.h"
#include "Edition.h"
#include "Enum.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "ISocialManager.h"
#include "RequestManager.h"
#include "StatusManager.h"
#include "VarnApplication.h"

#include <QKeyEvent>

using namespace Qt::StringLiterals;

void LoginView::partAdded(const SkinPartBase &part)
{
    LoginViewBase::partAdded(part);
    const bool isPartnerOnIOS = !edition().webLinksOnIOS && VarnApplication::isIOS();
    onClick(part, btnLogin, &LoginView::onLogin);
    onClick(part, btnLoginInfo, &LoginView::onLoginInfo);
    onClick(part, btnRegister, &LoginView::onRegister);
    onClick(part, btnPasswordLost, &LoginView::onPasswordLost);
    onClick(part, btnVirtualKeyboard, [this] { openVirtualKeyboard({txtUsername, txtPassword}); });
    onClick(part, btnFacebookLogin, &LoginView::onFacebookLogin);
    if (part == txtUsername) {
        connect(txtUsername, &TextField::enter, this,
                [this] { txtPassword->forceActiveFocus(Qt::TabFocusReason); });
    } else if (part == txtPassword) {
        connect(txtPassword, &TextField::enter, this, &LoginView::onLogin);
    } else if (part == chkStayLoggedIn) {
        chkStayLoggedIn->setSelected(config().mobile);
        chkStayLoggedIn->installEventFilter(this);
    } else if (part == btnLoginInfo) {
        btnLoginInfo->setShown(!edition().accountsBySchool && !VarnApplication::isIOS());
    } else if (part == btnRegister) {
        btnRegister->setShown(!edition().accountsBySchool && !isPartnerOnIOS);
    } else if (part == btnPasswordLost) {
        btnPasswordLost->setShown(!isPartnerOnIOS);
    } else if (part == btnVirtualKeyboard) {
        btnVirtualKeyboard->setShown(!config().mobile());
    } else if (part == btnFacebookLogin) {
        btnFacebookLogin->setShown(status().social().isFacebookSupported());
    }
}

QQuickItem *LoginView::firstControl() const
{
    const bool hasName = txtUsername && !txtUsername->text().isEmpty();
    return hasName ? static_cast<QQuickItem *>(txtPassword) : LoginViewBase::firstControl();
}

void LoginView::enterScreen()
{
    LoginViewBase::enterScreen();
    // Once only: what is typed from now on stays, whatever else on the screen changes.
    if (s_lastUsername.isEmpty())
        s_lastUsername = config().loginUsername();
    txtUsername->setText(s_lastUsername);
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
    return LoginViewBase::eventFilter(watched, event);
}

void LoginView::updateTexts()
{
    LoginViewBase::updateTexts();
    txtUsername->setPrompt(usernamePrompt());
}

void LoginView::onLogin()
{
    if (!begin(*txtUsername, *txtPassword, s_lastUsername))
        return;
    leaveNetwork();
    requests().performLogin(txtUsername->text(), txtPassword->text(), shouldSave());
}

bool LoginView::shouldSave() const
{
    return chkStayLoggedIn ? chkStayLoggedIn->selected() : config().mobile();
}

void LoginView::onRegister()
{
    if (edition().registrationOnWeb)
        return screen().openAddress(QUrl(config().linkRegistration()));
    // The answer would end the requests of the new account.
    leaveNetwork();
    // The markers choose where the account is made, too.
    txtUsername->setText(config().checkPrefix(txtUsername->text()));
    requests().initialize(requests().requestMonitor());
    screen().showPopUp(edition().ownLook ? u"RegisterBoxMR"_s : u"RegisterBox"_s);
}

void LoginView::onPasswordLost()
{
    if (edition().accountsBySchool)
        showMessage(getText(u"Login.PasswordLost.ContactDrivingSchool"_s));
    else
        screen().openAddress(QUrl(config().linkPasswordLost()));
}

void LoginView::onLoginInfo()
{
    showMessage(getText(u"Info.Login"_s));
}

void LoginView::onFacebookLogin()
{
    if (begin(true))
        logInWithNetwork();
}

void LoginView::onUnknownProfile()
{
    status().goToState(Enum::STATE_FacebookConnect);
}

#include "moc_LoginView.cpp"
