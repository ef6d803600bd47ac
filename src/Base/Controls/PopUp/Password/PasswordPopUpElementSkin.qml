import QtQuick
import Varn.Components
import App.Buttons
import App.Login
import App.TextInputs

/// A field for the password above the buttons.
Skin {
    id: skin
    property alias btnCancel: cancel
    property alias btnOk: ok
    property PasswordPopUpElement hostComponent
    property alias lblPassword: label
    property alias txtPassword: password
    readonly property real buttonWidth: Guide.phone ? 200 : 120

    beginning: password
    implicitHeight: column.height
    implicitWidth: Guide.phone ? 700 : 392

    Column {
        id: column
        anchors.left: parent.left
        anchors.right: parent.right
        spacing: Guide.space3

        Label {
            id: label
            color: Theme.color.tileHeaderFontColor
            font.bold: true
            font.pixelSize: Guide.headingText
            text: Texts.get("General.Password")
        }
        TextField {
            id: password
            accessibleName: label.text
            displayAsPassword: true
            inputMethodHints: Qt.ImhHiddenText | Qt.ImhSensitiveData | Qt.ImhNoAutoUppercase
                              | Qt.ImhNoPredictiveText
            width: parent.width

            FieldSymbol { source: "iconPassword" }
        }
        Item {
            height: Guide.space1
            width: 1
        }
        Flow {
            // From the end: long labels stand one below the other.
            layoutDirection: Qt.RightToLeft
            spacing: Guide.space3
            width: parent.width

            TouchButton {
                id: ok
                label: Texts.get("MessageBox.Ok")
                skinClass: "MainButtonSkin"
                width: Math.max(implicitWidth, skin.buttonWidth)
            }
            TouchButton {
                id: cancel
                label: Texts.get("MessageBox.Cancel")
                width: Math.max(implicitWidth, skin.buttonWidth)
            }
        }
    }
}
