import Varn.Components
import App.Login

/// The way to a new password.
Skin {
    property alias btnPasswordResetInfo: form.btnPasswordResetInfo
    property PasswordLostView hostComponent
    property alias msgError: form.msgError
    property alias registerNextBtn: form.registerNextBtn
    property alias txtUsername: form.txtUsername

    implicitHeight: form.implicitHeight
    implicitWidth: form.implicitWidth

    PasswordLostForm { id: form }
}
