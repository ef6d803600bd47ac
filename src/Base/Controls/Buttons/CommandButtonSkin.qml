import QtQuick
import Varn.Components
import App.Buttons

/// Grey, and marked while it is selected.
Skin {
    id: skin
    property CommandButton hostComponent
    property alias iconMask: icon

    skinStates: "disabled selected down over up"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.commandHeight
    implicitWidth: Guide.commandHeight
    opacity: on.disabled ? 0.5 : 1

    Rectangle {
        anchors.fill: parent
        border.color: skin.on.selected ? Theme.color.commandBorderFill_Selected : Theme.color.commandBorderFill
        border.width: Guide.line
        color: skin.on.selected ? Theme.color.commandFill_Selected
             : skin.on.down ? Theme.color.commandFill_Down
             : skin.on.over ? Theme.color.commandFill_Over : Theme.color.commandFill
        radius: skin.cornerRadius
    }
    SWFSymbol {
        id: icon
        anchors.centerIn: parent
        fill: Theme.color.tileDarkFontColor
        height: Guide.commandIcon
        width: height
    }
}
