import QtQuick
import Varn.Components
import App.Bars
import App.Buttons
import App.Login
import App.TextInputs

/// Name and date of birth beside a picture.
Skin {
    id: skin
    property alias btnCreateAccount: createAccount
    property alias btnGuestLogin: guest
    property alias btnLogin: login
    property alias btnShowHelp: help
    property alias btnVirtualKeyboard: keyboard
    property LoginMidwayView hostComponent
    property alias notificationBar: bar
    property alias txtDay: day
    property alias txtFirstname: firstname
    property alias txtLastname: lastname
    property alias txtMonth: month
    property alias txtYear: year

    skinStates: "Default LoginError"
    implicitHeight: Guide.phone ? 570 : 332
    implicitWidth: Guide.phone ? 960 : 756

    component BirthdayField: TextField {
        inputMethodHints: Qt.ImhDigitsOnly
        width: (column.width - 2 * Guide.space3) / 3 // qmllint disable unqualified
    }

    // On tablets the form stands in a card.
    Rectangle {
        anchors.fill: parent
        color: Theme.color.tileHeaderBackgroundFill
        visible: Guide.phone
    }
    FailsafeImage {
        id: picture
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.top: parent.top
        crop: true
        source: "loginPicture"
        width: Guide.phone ? parent.width * 0.3 : 220
    }
    Column {
        id: column
        anchors.left: picture.right
        anchors.leftMargin: Guide.space6
        anchors.right: parent.right
        anchors.rightMargin: Guide.space6
        anchors.top: parent.top
        anchors.topMargin: skin.on.LoginError ? 10 : Guide.space6
        // The error line takes its room from the gaps.
        spacing: skin.on.LoginError ? 10 : Guide.space6

        ValidationNotificationBar {
            id: bar
            shown: skin.on.LoginError
            width: parent.width
        }
        Row {
            spacing: Guide.space3

            TextField {
                id: firstname
                prompt: Texts.get("CreateAccount.FirstName")
                width: (column.width - Guide.space3) / 2

                FieldSymbol { source: "iconStudent" }
            }
            TextField {
                id: lastname
                prompt: Texts.get("CreateAccount.LastName")
                width: firstname.width

                FieldSymbol { source: "iconStudent" }
            }
        }
        Item {
            height: day.height + (skin.on.LoginError ? 12 : 10)
            width: parent.width

            Label {
                anchors.bottom: fields.top
                anchors.left: parent.left
                color: Theme.color.tileFontColor
                font.pixelSize: Guide.labelText
                text: Texts.get("LoginMidway.DateOfBirth")
            }
            Row {
                id: fields
                anchors.bottom: parent.bottom
                spacing: Guide.space3

                BirthdayField {
                    id: day
                    prompt: Texts.get("Login.Day")
                }
                BirthdayField {
                    id: month
                    prompt: Texts.get("Login.Month")
                }
                BirthdayField {
                    id: year
                    prompt: Texts.get("Login.Year")
                }
            }
        }
        Row {
            spacing: Guide.space3

            ContinueDefaultButton {
                id: login
                label: Texts.get("Command.Login")
                width: firstname.width
            }
            ContinueButton {
                id: guest
                label: Texts.get("Command.GuestLogin")
                width: firstname.width
            }
        }
        Row {
            id: tools
            readonly property int count: 1 + createAccount.shown + keyboard.shown

            width: parent.width

            ToolBarButton {
                id: createAccount
                iconSource: "iconCreateAccount"
                label: Texts.get("Login.RegisterNow")
                width: tools.width / tools.count
            }
            ToolBarButton {
                id: help
                iconSource: "iconPasswordLost"
                label: Texts.get("TopMenu.Help")
                width: tools.width / tools.count
            }
            ToolBarButton {
                id: keyboard
                focusOnPress: false
                iconSource: "iconKeyboard"
                label: Texts.get("Login.Keyboard")
                shown: !Guide.phone
                width: tools.width / tools.count
            }
        }
    }
}
