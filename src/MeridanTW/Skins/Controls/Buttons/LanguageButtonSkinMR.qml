import QtQuick
import Varn.Components
import App.Buttons

/// This edition's flag above the name, which answers presses only.
PushSkin {
    id: skin
    property LanguageButton hostComponent
    property alias labelDisplay: flag.labelDisplay

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.phone ? 158 : 122
    implicitWidth: Guide.phone ? 181 : 94

    Rectangle {
        anchors.fill: parent
        color: skin.on.down ? Theme.color.questionMCBackgroundFill_Down : Theme.color.questionBackgroundFill
        radius: skin.cornerRadius
    }
    LanguageFlag {
        id: flag
        flag: skin.hostComponent.flag
        iconScale: skin.hostComponent.iconScale
    }
}
