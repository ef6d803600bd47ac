import QtQuick
import Varn.Components
import App.Buttons

/// Grey.
PushSkin {
    id: skin
    property InfoButton hostComponent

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
