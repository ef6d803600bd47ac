import QtQuick
import Varn.Components
import App.Buttons

/// The icon alone.
PushSkin {
    id: skin
    property IconButton hostComponent
    property alias iconMask: icon

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: Guide.target

    Rectangle {
        anchors.fill: parent
        border.color: Theme.color.buttonBorderFill
        border.width: Guide.line
        color: skin.on.down ? Theme.color.buttonFill_Down
             : skin.on.over ? Theme.color.buttonFill_Over : Theme.color.buttonFill
        radius: skin.cornerRadius
        visible: skin.hostComponent.showBackground
    }
    ActionIcon {
        id: icon
        anchors.centerIn: parent
        button: skin
        height: Guide.icon * skin.hostComponent.iconScale
        layoutDirection: skin.hostComponent.iconLayoutDirection
    }
}
