import QtQuick
import Varn.Components
import App.Buttons

/// Black in every theme.
PushSkin {
    id: skin
    property BlackInfoButton hostComponent

    cornerRadius: height / 2
    implicitHeight: sign.implicitHeight
    implicitWidth: sign.implicitWidth

    InfoSign {
        id: sign
        button: skin
        discFill: skin.on.down ? "#000000" : skin.on.over ? "#3A3A3A" : "#1F1F1F"
        letterFill: skin.on.down ? "#D2D2D2" : "#FFFFFF"
    }
}
