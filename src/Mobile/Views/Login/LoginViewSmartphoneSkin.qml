import QtQuick
import Varn.Components
import App.Login

/// The login screen on phones.
Skin {
    id: skin
    property alias btnFacebookLogin: form.btnFacebookLogin
    property alias btnLogin: form.btnLogin
    property alias btnLoginInfo: form.btnLoginInfo
    property alias btnPasswordLost: form.btnPasswordLost
    property alias btnRegister: form.btnRegister
    property LoginView hostComponent
    property alias notificationBar: form.notificationBar
    property alias txtPassword: form.txtPassword
    property alias txtUsername: form.txtUsername

    skinStates: "Default LoginError"
    implicitHeight: form.implicitHeight
    implicitWidth: form.implicitWidth

    LoginForm {
        id: form
        btnLoginInfo.skinClass: skin.on.LoginError ? "RedInfoButtonSkin" : ""
        btnVirtualKeyboard.shown: false
        chkStayLoggedIn.shown: false
        hasError: skin.on.LoginError
    }
}
