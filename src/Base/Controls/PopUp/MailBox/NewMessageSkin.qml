import Varn.Components
import App.MailBox

/// The form, with a keyboard for screens without one.
Skin {
    id: skin
    property alias btnSend: form.sendButton
    property alias btnShowKeyboard: form.keyboardButton
    property alias ddlRecipient: form.recipientList
    property NewMessage hostComponent
    property alias txtBody: form.textArea
    property alias txtSubject: form.subjectField

    implicitHeight: 358
    implicitWidth: 758

    MessageForm {
        id: form
        anchors.fill: parent
    }
}
