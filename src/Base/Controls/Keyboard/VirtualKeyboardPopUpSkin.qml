import QtQuick
import Varn.Components
import App.Keyboards
import App.PopUps

/// The keyboard on a plate that stands on the lower edge of the screen.
PopUpFrame {
    property VirtualKeyboardPopUp hostComponent
    property alias virtualKeyboard: keyboard

    implicitHeight: keyboard.implicitHeight + 2 * Guide.space2
    implicitWidth: keyboard.implicitWidth + 2 * Guide.space2

    KeyboardPlate {
        anchors.fill: parent

        DropShadow {
            anchors.fill: parent
            radius: parent.radius
            z: -1
        }
        WideKeyboard {
            id: keyboard
            anchors.centerIn: parent
        }
    }
}
