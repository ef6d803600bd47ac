/*
 * Runs a log-in form with user name and password: Enter leads from the name to the password and
 * from there to the log-in, as the button does. The checks and the log-in itself come from
 * LoginViewBase. The last name is kept in a static member and put back when the screen is entered.
 */
#include "FacebookConnectView.h"

#include "Accessors.h"
#include "ConfigContainer.h"
#include "Edition.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "VarnApplication.h"

using namespace Qt::StringLiterals;

void FacebookConnectView::partAdded(const SkinPartBase &part)
{
    LoginViewBase::partAdded(part);
    // True on platforms other than iOS; on iOS only if the edition allows web links and euBkfApp
    // is off. The register button, its label and the log-in info depend on it.
    const bool offersAccounts =
        !(VarnApplication::isIOS() && (!edition().webLinksOnIOS || config().euBkfApp));
    onClick(part, btnLogin, &FacebookConnectView::onLogin);
    onClick(part, btnLoginInfo, [] { showMessage(getText(u"Info.Login"_s)); });
    onClick(part, btnRegister, [] { screen().openAddress(QUrl(config().linkRegistration())); });
    if (part == txtUsername)
        connect(txtUsername, &TextField::enter, this,
                [this] { txtPassword->forceActiveFocus(Qt::TabFocusReason); });
    else if (part == txtPassword)
        connect(txtPassword, &TextField::enter, this, &FacebookConnectView::onLogin);
    else if (part == btnLoginInfo)
        btnLoginInfo->setShown(offersAccounts);
    else if (part == labelRegister)
        labelRegister->setVisible(offersAccounts);
    else if (part == btnRegister)
        btnRegister->setShown(offersAccounts);
}

void FacebookConnectView::enterScreen()
{
    LoginViewBase::enterScreen();
    // Being static, the name outlives the view, so a new one starts with it.
    txtUsername->setText(s_lastUsername);
}

void FacebookConnectView::updateTexts()
{
    LoginViewBase::updateTexts();
    txtUsername->setPrompt(usernamePrompt());
}

void FacebookConnectView::onLogin()
{
    // Nothing is sent unless begin() agrees.
    if (begin(*txtUsername, *txtPassword, s_lastUsername))
        logInWithNetwork(txtUsername->text(), txtPassword->text());
}

#include "moc_FacebookConnectView.cpp"
