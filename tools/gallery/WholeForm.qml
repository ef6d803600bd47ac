import QtQuick
import Varn.Components
import App.Buttons
import App.FormControls
import App.Keyboards
import App.TextInputs

/// All controls side by side: they are to look like one family.
Page {
    Row {
        anchors.left: parent.left
        spacing: Guide.space6

        Column {
            spacing: Guide.space3
            width: Guide.phone ? 440 : 360

            TextField { text: "lena.berg@example.org"; width: parent.width }
            TextField { prompt: Texts.get("Login.Password"); width: parent.width }
            TextArea { height: 2 * Guide.buttonHeight; text: Texts.get("Command.StayOnline"); width: parent.width }
            TouchableDropDownList {
                accessibleName: "Recipient"
                dataProvider: ["Anna Keller", "Jonas Brandt"]
                selectedIndex: 0
                width: parent.width
            }
            CheckBox {
                anchors.left: parent.left
                label: Texts.get("Login.StayLoggedIn")
                selected: true
            }
            Row {
                anchors.left: parent.left
                spacing: Guide.space5

                RadioButtonGroup {
                    id: group
                    selectedValue: "offline"
                }
                RadioButton { group: group; label: Texts.get("Command.StayOnline"); value: "online" }
                RadioButton { group: group; label: Texts.get("Command.StayOffline"); value: "offline" }
            }
            Row {
                anchors.left: parent.left
                spacing: Guide.space5

                HSlider { accessibleName: "Volume"; value: 70; width: 200 }
                ToggleButton { accessibleName: "Videos"; selected: true }
                InfoButton { accessibleName: "Explanation" }
            }
            ContinueDefaultButton { label: Texts.get("Command.Login"); width: parent.width }
        }
        ChoiceScroller {
            accessibleName: "Minutes"
            dataProvider: ["45", "90", "135"]
            selectedItem: "90"
        }
        Column {
            spacing: Guide.space3

            MultipleChoiceAnswer { label: Texts.get("Command.StayOnline"); selected: true; width: 280 }
            MultipleChoiceAnswer { label: Texts.get("Command.StayOffline"); singleChoice: true; selected: true; width: 280 }
            TouchButton { anchors.left: parent.left; label: Texts.get("Command.Back") }
            ToolBarButton {
                anchors.left: parent.left
                iconSource: "iconPasswordLost"
                label: Texts.get("State.PasswordLost")
            }
        }
    }
    KeyboardPlate {
        anchors.horizontalCenter: parent.horizontalCenter
        height: keyboard.height + 2 * Guide.space2
        width: keyboard.width + 2 * Guide.space2

        WideKeyboard {
            id: keyboard
            anchors.centerIn: parent
        }
    }
}
