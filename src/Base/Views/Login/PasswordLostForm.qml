import QtQuick
import Varn.Components
import App.Bars
import App.Buttons
import App.TextInputs

/// The address and what happens with it, beside a picture.
Rectangle {
    id: form
    property alias btnPasswordResetInfo: info
    property alias msgError: error
    property alias registerNextBtn: send
    property alias txtUsername: address

    anchors.fill: parent
    // On tablets the form stands in a card.
    color: Guide.phone ? Theme.color.tileHeaderBackgroundFill : "transparent"
    implicitHeight: Guide.phone ? 570 : 332
    implicitWidth: Guide.phone ? 960 : 756

    FailsafeImage {
        id: picture
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.top: parent.top
        crop: true
        source: "loginPicture"
        width: Guide.phone ? parent.width * 0.4 : 320
    }
    Column {
        anchors.left: picture.right
        anchors.leftMargin: Guide.space7
        anchors.right: parent.right
        anchors.rightMargin: Guide.phone ? Guide.margin : Guide.space7
        anchors.verticalCenter: parent.verticalCenter
        spacing: Guide.space4

        Label {
            text: Texts.get("PasswordLost.Info")
            width: parent.width
            wrapMode: Text.Wrap
        }
        ValidationNotificationBar {
            id: error
            text: Texts.get("corvel.error.mailaddress")
            width: parent.width
        }
        TextField {
            id: address
            inputMethodHints: Qt.ImhEmailCharactersOnly | Qt.ImhNoAutoUppercase | Qt.ImhNoPredictiveText
            prompt: Texts.get("Login.Email")
            width: parent.width

            FieldSymbol {
                id: maskEmail
                source: "iconMailbox"
            }
        }
        Item {
            height: send.height
            width: parent.width

            ContinueDefaultButton {
                id: send
                anchors.left: parent.left
                anchors.right: info.left
                anchors.rightMargin: Guide.space3
                label: Texts.get("Command.Submit")
            }
            InfoButton {
                id: info
                accessibleName: Texts.get("MessageBox.Information")
                anchors.right: parent.right
                anchors.verticalCenter: parent.verticalCenter
            }
        }
    }
}
