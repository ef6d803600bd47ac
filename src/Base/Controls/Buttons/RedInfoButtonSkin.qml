import QtQuick
import Varn.Components
import App.Buttons

/// Red, like the error that it explains.
PushSkin {
    id: skin
    property TouchButton hostComponent // an InfoButton turns red as well

    cornerRadius: height / 2
    implicitHeight: sign.implicitHeight
    implicitWidth: sign.implicitWidth

    InfoSign {
        id: sign
        button: skin
        discFill: skin.on.down ? Theme.color.redInfoButtonForegroundFill_Down
                : skin.on.over ? Theme.color.redInfoButtonForegroundFill_Over : Theme.color.redInfoButtonForegroundFill
        letterFill: skin.on.down ? Theme.color.redInfoButtonBackgroundFill_Down
                  : skin.on.over ? Theme.color.redInfoButtonBackgroundFill_Over : Theme.color.redInfoButtonBackgroundFill
    }
}
