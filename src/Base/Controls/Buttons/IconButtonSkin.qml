import QtQuick
import Varn.Components
import App.Buttons

/// The icon alone.
Skin {
    id: skin
    property IconButton hostComponent
    property alias iconMask: icon

    skinStates: "disabled down over up"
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
    SWFSymbol {
        id: icon
        anchors.centerIn: parent
        fill: skin.on.down ? Theme.color.themeFill_Down
            : skin.on.over ? Theme.color.themeFill_Over : Theme.color.themeFill
        height: Guide.icon * skin.hostComponent.iconScale
        layoutDirection: skin.hostComponent.iconLayoutDirection
        width: height
    }
}
