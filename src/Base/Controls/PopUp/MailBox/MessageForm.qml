import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.FormControls

/// The recipient and the subject above the text.
Item {
    id: form
    property alias keyboardButton: keyboard
    property alias recipientList: recipient
    property alias sendButton: send
    property alias subjectField: subject
    property alias textArea: body

    FormRow {
        id: recipientRow
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        name: Texts.get("MailBox.NewMessage.To")
        z: 1 // its list lies over the rest

        TouchableDropDownList {
            id: recipient
            accessibleName: Texts.get("MailBox.NewMessage.To")
        }
    }
    FormRow {
        id: subjectRow
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: recipientRow.bottom
        anchors.topMargin: Guide.space3
        name: Texts.get("MailBox.Subject")

        TextField {
            id: subject
            accessibleName: Texts.get("MailBox.Subject")
        }
    }
    TextArea {
        id: body
        accessibleName: Texts.get("MailBox.NewMessage")
        anchors.bottom: send.top
        anchors.bottomMargin: Guide.space3
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: subjectRow.bottom
        anchors.topMargin: Guide.space3
    }
    CommandButton {
        id: keyboard
        accessibleName: Texts.get("Access.Keyboard")
        anchors.left: parent.left
        anchors.verticalCenter: send.verticalCenter
        focusOnPress: false
        height: send.height
        iconSource: "iconKeyboard"
        shown: false
    }
    CommandDefaultButton {
        id: send
        anchors.bottom: parent.bottom
        anchors.right: parent.right
        height: Guide.buttonHeight
        iconSource: "iconSendMail"
        label: Texts.get("MailBox.NewMessage.Send")
        skinClass: "LabelledDefaultButtonSkin"
        width: Math.max(implicitWidth, 4 * Guide.target)
    }
}
