import QtQuick
import Varn.Components
import App.Buttons
import App.FormControls
import App.TextInputs

/// All controls side by side: they are to look like one family.
Page {
    Row {
        anchors.left: parent.left
        spacing: Guide.space6

        Column {
            spacing: Guide.space3
            width: Guide.phone ? 420 : 360

            TextField { text: "lena.berg@example.org"; width: parent.width }
            TextField { prompt: Texts.get("Login.Password"); width: parent.width }
            TouchableDropDownList {
                accessibleName: "Recipient"
                dataProvider: ["Anna Keller", "Jonas Brandt"]
                selectedIndex: 0
                width: parent.width
            }
            CheckBox { label: Texts.get("Login.StayLoggedIn"); selected: true }
            Row {
                spacing: Guide.space5

                RadioButtonGroup {
                    id: group
                    selectedValue: "offline"
                }
                RadioButton { group: group; label: Texts.get("Command.StayOnline"); value: "online" }
                RadioButton { group: group; label: Texts.get("Command.StayOffline"); value: "offline" }
            }
            Row {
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
            TouchButton { label: Texts.get("Command.Back") }
            ToolBarButton { iconSource: "iconPasswordLost"; label: Texts.get("State.PasswordLost") }
        }
    }
}
