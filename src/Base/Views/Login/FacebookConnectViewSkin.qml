import QtQuick
import Varn.Components
import App.Bars
import App.Buttons
import App.Login
import App.Scrollers
import App.TextInputs

/// The inputs for the account beside a picture, on all devices.
Skin {
    id: skin
    property alias btnLogin: login
    property alias btnLoginInfo: info
    property alias btnRegister: register
    property FacebookConnectView hostComponent
    property alias labelLogin: explanation
    property alias labelRegister: question
    property alias notificationBar: bar
    property alias txtPassword: password
    property alias txtUsername: username

    skinStates: "Default LoginError"
    implicitHeight: Guide.phone ? 570 : 332
    implicitWidth: Guide.phone ? 960 : 756

    Rectangle {
        anchors.fill: parent
        // On tablets the form stands in a card.
        color: Guide.phone ? Theme.color.tileHeaderBackgroundFill : "transparent"
    }
    FailsafeImage {
        id: picture
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.top: parent.top
        crop: true
        source: "loginPicture"
        width: Guide.phone ? parent.width * 0.4 : 320
    }
    Scroller {
        id: scroller
        anchors.bottom: parent.bottom
        anchors.left: picture.right
        anchors.right: parent.right
        anchors.top: parent.top
        sideMargin: Math.max(Guide.space7, (width - 560) / 2)

        Item {
            height: Math.max(scroller.height, column.height + 2 * Guide.space1)

            Column {
                id: column
                anchors.left: parent.left
                anchors.right: parent.right
                anchors.verticalCenter: parent.verticalCenter
                spacing: Guide.space3

                Label {
                    id: explanation
                    font.pixelSize: Guide.labelText
                    text: Texts.get("Login.FacebookConnectInfo")
                    visible: !skin.on.LoginError
                    width: parent.width
                    wrapMode: Text.Wrap
                }
                ValidationNotificationBar {
                    id: bar
                    anchors.left: parent.left
                    anchors.right: parent.right
                    shown: skin.on.LoginError
                }
                TextField {
                    id: username
                    anchors.left: parent.left
                    anchors.right: parent.right
                    inputMethodHints: Qt.ImhEmailCharactersOnly | Qt.ImhNoAutoUppercase | Qt.ImhNoPredictiveText

                    FieldSymbol { source: "iconStudent" }
                }
                TextField {
                    id: password
                    anchors.left: parent.left
                    anchors.right: parent.right
                    displayAsPassword: true
                    inputMethodHints: Qt.ImhHiddenText | Qt.ImhSensitiveData | Qt.ImhNoAutoUppercase
                                      | Qt.ImhNoPredictiveText
                    prompt: Texts.get("Login.Password")

                    FieldSymbol { source: "iconPassword" }
                }
                Item {
                    anchors.left: parent.left
                    anchors.right: parent.right
                    height: login.height

                    ContinueDefaultButton {
                        id: login
                        anchors.left: parent.left
                        anchors.right: info.shown ? info.left : parent.right
                        anchors.rightMargin: info.shown ? Guide.space3 : 0
                        label: Texts.get("Login.ConnectWithFacebook")
                    }
                    InfoButton {
                        id: info
                        accessibleName: Texts.get("MessageBox.Information")
                        anchors.right: parent.right
                        anchors.verticalCenter: parent.verticalCenter
                        skinClass: skin.on.LoginError ? "RedInfoButtonSkin" : ""
                    }
                }
                Item {
                    anchors.left: parent.left
                    anchors.right: parent.right
                    height: register.height
                    visible: register.shown

                    Label {
                        id: question
                        anchors.left: parent.left
                        anchors.right: register.left
                        anchors.rightMargin: Guide.space3
                        anchors.verticalCenter: parent.verticalCenter
                        font.pixelSize: Guide.labelText
                        text: Texts.get("Login.NotYetRegistered")
                        // Some languages need its room for the button.
                        visible: register.width < 0.7 * parent.width
                        wrapMode: Text.Wrap
                    }
                    ContinueDefaultButton {
                        id: register
                        anchors.right: parent.right
                        label: Texts.get("Login.RegisterNow")
                    }
                }
            }
        }
    }
}
