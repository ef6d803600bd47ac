import QtQuick
import Varn.Components
import App.Buttons

/// Grey.
Skin {
    id: skin
    property InfoButton hostComponent

    skinStates: "disabled down over up"
    cornerRadius: height / 2
    implicitHeight: sign.implicitHeight
    implicitWidth: sign.implicitWidth

    InfoSign {
        id: sign
        button: skin
        discFill: skin.on.down ? Theme.color.infoButtonForegroundFill_Down
                : skin.on.over ? Theme.color.infoButtonForegroundFill_Over : Theme.color.infoButtonForegroundFill
        letterFill: skin.on.down ? Theme.color.infoButtonBackgroundFill_Down
                  : skin.on.over ? Theme.color.infoButtonBackgroundFill_Over : Theme.color.infoButtonBackgroundFill
    }
}
