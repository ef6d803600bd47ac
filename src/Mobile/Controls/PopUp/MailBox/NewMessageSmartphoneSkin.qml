import QtQuick
import Varn.Components
import App.MailBox

/// The form. It runs from left to right in every language.
Skin {
    id: skin
    property alias btnSend: form.sendButton
    property alias ddlRecipient: form.recipientList
    property NewMessage hostComponent
    property alias txtBody: form.textArea
    property alias txtSubject: form.subjectField

    implicitHeight: 540
    implicitWidth: 936
    LayoutMirroring.childrenInherit: true
    LayoutMirroring.enabled: false

    MessageForm {
        id: form
        anchors.bottomMargin: Guide.margin
        anchors.fill: parent
        anchors.topMargin: Guide.margin
    }
}
