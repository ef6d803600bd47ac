import QtQuick
import Varn.Components
import App.Bars
import App.Buttons
import App.FormControls
import App.Login
import App.Scrollers
import App.TextInputs

/// The inputs and buttons of the login screen beside a picture. What a skin does not offer it leaves out.
Rectangle {
    id: form
    property alias btnFacebookLogin: facebook
    property alias btnLogin: login
    property alias btnLoginInfo: info
    property alias btnPasswordLost: passwordLost
    property alias btnRegister: register
    property alias btnVirtualKeyboard: keyboard
    property alias chkStayLoggedIn: stayLoggedIn
    property alias notificationBar: bar
    property alias txtPassword: password
    property alias txtUsername: username
    required property bool hasError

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
        width: Guide.phone ? parent.width * 0.4 : 260
    }
    Scroller {
        id: scroller
        anchors.bottom: parent.bottom
        anchors.left: picture.right
        anchors.right: parent.right
        anchors.top: parent.top
        sideMargin: Math.max(Guide.phone ? Guide.space7 : Guide.space6, (width - 560) / 2)

        Item {
            height: Math.max(scroller.height, column.height + 2 * Guide.space1)

            Column {
                id: column
                readonly property int moreRows: form.hasError + !options.isOneRow + facebook.shown

                anchors.left: parent.left
                anchors.right: parent.right
                anchors.verticalCenter: parent.verticalCenter
                anchors.verticalCenterOffset: moreRows > 0 ? 0 : -Guide.space2
                // An error is as high as two rows can be; with one more row, only just all of it fits into the card.
                spacing: moreRows + form.hasError > 2 && !Guide.phone ? Guide.space1
                       : moreRows > 1 || form.hasError ? Guide.space2 : Guide.space3

                ValidationNotificationBar {
                    id: bar
                    anchors.left: parent.left
                    anchors.right: parent.right
                    shown: form.hasError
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
                    id: options
                    /// The box has a row of its own where its label finds no room beside the buttons.
                    readonly property bool isOneRow: !stayLoggedIn.shown || width >= stayLoggedIn.implicitWidth
                                                     + Guide.space3 + buttons.width

                    anchors.left: parent.left
                    anchors.right: parent.right
                    height: isOneRow ? Math.max(stayLoggedIn.shown ? stayLoggedIn.height : 0, buttons.height)
                                     : stayLoggedIn.height + buttons.height

                    CheckBox {
                        id: stayLoggedIn
                        anchors.left: parent.left
                        label: Texts.get("Login.StayLoggedIn")
                        width: Math.min(implicitWidth, parent.width)
                        y: options.isOneRow ? (parent.height - height) / 2 : 0
                    }
                    Row {
                        id: buttons
                        anchors.bottom: parent.bottom
                        anchors.right: parent.right
                        spacing: Guide.space4

                        ToolBarButton {
                            id: keyboard
                            focusOnPress: false
                            iconSource: "iconKeyboard"
                            label: Texts.get("Login.Keyboard")
                        }
                        ToolBarButton {
                            id: register
                            iconSource: "iconCreateAccount"
                            label: Texts.get("Login.RegisterNow")
                        }
                        ToolBarButton {
                            id: passwordLost
                            iconSource: "iconPasswordLost"
                            label: Texts.get("State.PasswordLost")
                        }
                    }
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
                        label: Texts.get("Command.Login")
                    }
                    InfoButton {
                        id: info
                        accessibleName: Texts.get("MessageBox.Information")
                        anchors.right: parent.right
                        anchors.verticalCenter: parent.verticalCenter
                    }
                }
                IconButton {
                    id: facebook
                    anchors.left: parent.left
                    anchors.right: parent.right
                    label: Texts.get("Command.FacebookLogin")
                    skinClass: "FacebookButtonSkin"
                }
            }
        }
    }
}
