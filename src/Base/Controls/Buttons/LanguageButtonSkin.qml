import QtQuick
import Varn.Components
import App.Buttons

/// The flag above the name; the pointer colours the ground and the flag.
PushSkin {
    id: skin
    property LanguageButton hostComponent
    property alias labelDisplay: flag.labelDisplay

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.phone ? 158 : 122
    implicitWidth: Guide.phone ? 181 : 94

    Rectangle {
        anchors.fill: parent
        color: skin.on.down ? Theme.color.buttonFill_Down
             : skin.on.over ? Theme.color.buttonFill_Over : Theme.color.questionBackgroundFill
        radius: skin.cornerRadius
    }
    LanguageFlag {
        id: flag
        flag: skin.hostComponent.flag
        iconScale: skin.hostComponent.iconScale
    }
    Rectangle {
        anchors.fill: parent
        border.color: Theme.color.themeFill
        border.width: Guide.strongLine
        color: skin.on.down ? Qt.alpha(Theme.color.themeFill, 0.1) : "transparent"
        radius: skin.cornerRadius
        visible: skin.on.down || skin.on.over
    }
}
