import QtQuick
import Varn.Components
import App.Buttons

/// A light letter on dark grey, readable on green and on red.
PushSkin {
    id: skin
    property DarkInfoButton hostComponent

    cornerRadius: height / 2
    implicitHeight: sign.implicitHeight
    implicitWidth: sign.implicitWidth

    InfoSign {
        id: sign
        button: skin
        discFill: skin.on.down ? Theme.color.darkInfoButtonBackgroundFill_Down
                : skin.on.over ? Theme.color.darkInfoButtonBackgroundFill_Over : Theme.color.darkInfoButtonBackgroundFill
        letterFill: skin.on.down ? Theme.color.darkInfoButtonForegroundFill_Down
                  : skin.on.over ? Theme.color.darkInfoButtonForegroundFill_Over : Theme.color.darkInfoButtonForegroundFill
    }
}
