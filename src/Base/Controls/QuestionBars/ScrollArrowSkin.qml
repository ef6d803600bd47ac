import Varn.Components
import App.Buttons

/// A bare arrow in the colours of the learning aids.
Skin {
    id: skin
    property IconButton hostComponent
    property alias iconMask: icon

    skinStates: "disabled down over up"
    implicitHeight: Guide.target
    implicitWidth: Guide.target
    opacity: on.disabled ? 0.3 : 1

    SWFSymbol {
        id: icon
        anchors.centerIn: parent
        fill: skin.on.down || skin.on.over ? Theme.color.toolButtonIconFill_Over : Theme.color.toolButtonIconFill
        height: Guide.icon
    }
}
