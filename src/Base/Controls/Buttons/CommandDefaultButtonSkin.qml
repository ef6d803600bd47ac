import QtQuick
import Varn.Components
import App.Buttons

/// Wide and in the colour of the main action.
PushSkin {
    id: skin
    property CommandDefaultButton hostComponent
    property alias iconMask: icon

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.commandHeight
    implicitWidth: Math.round(1.7 * Guide.commandHeight)
    opacity: on.disabled ? 0.3 : 1

    Rectangle {
        anchors.fill: parent
        border.color: Theme.color.commandDefaultBorderFill
        border.width: Guide.line
        color: skin.on.down ? Theme.color.commandDefaultFill_Down
             : skin.on.over ? Theme.color.commandDefaultFill_Over : Theme.color.commandDefaultFill
        radius: skin.cornerRadius
    }
    SWFSymbol {
        id: icon
        anchors.centerIn: parent
        fill: Theme.color.themeIconFill
        height: Guide.commandIcon
        width: height
    }
}
