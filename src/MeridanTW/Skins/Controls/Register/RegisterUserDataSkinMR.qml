import Varn.Components
import App.Register

/// The data of a new student on this edition's tablets. The address is typed once.
Skin {
    id: skin
    property alias btnGeneratePassword: form.btnGeneratePassword
    property alias grpShowHidePassword: form.grpShowHidePassword
    property alias grpShowHidePassword2: form.grpShowHidePassword2
    property RegisterUserData hostComponent
    property alias lblErrorMessage: form.lblErrorMessage
    property alias rectClosed: form.rectClosed
    property alias rectClosed2: form.rectClosed2
    property alias rectOpen: form.rectOpen
    property alias rectOpen2: form.rectOpen2
    property alias txtEmail: form.txtEmail
    property alias txtEmail2: form.txtEmail2
    property alias txtFirstName: form.txtFirstName
    property alias txtLastName: form.txtLastName
    property alias txtPwd: form.txtPwd
    property alias txtPwd2: form.txtPwd2

    implicitHeight: Guide.phone ? 570 : 384
    implicitWidth: Guide.phone ? 960 : 757

    UserDataForm {
        id: form
        isThin: true
        txtEmail2.text: txtEmail.text
    }
}
