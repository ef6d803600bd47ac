import QtQuick
import Varn.Components
import App.Buttons

/// A cross that can be seen on any picture.
PushSkin {
    id: skin
    property IconButton hostComponent
    property alias iconMask: icon

    cornerRadius: height / 2
    implicitHeight: Guide.target
    implicitWidth: Guide.target

    Rectangle {
        anchors.fill: parent
        border.color: Theme.color.buttonBorderFill
        border.width: Guide.line
        color: Theme.color.tileHeaderBackgroundFill
        opacity: skin.on.down || skin.on.over ? 1 : 0.66
        radius: skin.cornerRadius
    }
    SWFSymbol {
        id: icon
        anchors.centerIn: parent
        fill: skin.on.down ? Theme.color.toolButtonIconFill_Over : Theme.color.themeFill
        height: Guide.icon
        width: height
    }
}
