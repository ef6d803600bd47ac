import Varn.Components
import App.Register

/// The data of a new student on tablets and desktops.
Skin {
    id: skin
    property RegisterUserData hostComponent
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
        btnGeneratePassword.shown: false
        hasEyes: false
        repeatsAddress: true
    }
}
