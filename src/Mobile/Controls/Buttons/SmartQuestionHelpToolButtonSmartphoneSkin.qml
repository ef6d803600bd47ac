import QtQuick
import Varn.Components
import App.Buttons

/// The icon of a tool; dark while the tool is in use.
Skin {
    id: skin
    property IconButton hostComponent
    property alias iconMask: icon

    skinStates: "up over down disabled selected"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.commandHeight
    implicitWidth: Guide.commandHeight

    Rectangle {
        id: border
        anchors.fill: parent
        color: skin.on.selected ? Theme.color.toolButtonBackgroundFill_Down
             : skin.on.down ? Theme.color.themeFill : Theme.color.buttonBorderFill
        radius: skin.cornerRadius
    }
    Rectangle {
        anchors.fill: parent
        anchors.margins: Guide.line
        color: skin.on.selected ? Theme.color.toolButtonBackgroundFill_Down
             : skin.on.down ? Theme.color.iconToolButtonFill_Over : Theme.color.toolButtonBackgroundFill
        radius: skin.cornerRadius - anchors.margins
    }
    SWFSymbol {
        id: icon
        anchors.centerIn: parent
        fill: skin.on.selected ? Theme.color.toolButtonIconFill_Down
            : skin.on.down ? Theme.color.themeFill_Down : Theme.color.toolButtonIconFill
        height: Guide.commandIcon
        width: height
    }
}
