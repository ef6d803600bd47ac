import QtQuick
import Varn.Components
import App.Calendar

PushSkin {
    id: skin
    property CalendarIconButton hostComponent
    property alias iconMask: icon

    cornerRadius: Guide.controlCorner
    implicitHeight: 60
    implicitWidth: 60
    opacity: on.disabled ? 0.5 : 1

    SWFSymbol {
        id: icon
        anchors.centerIn: parent
        fill: skin.on.down ? Theme.color.themeFill_Down : skin.on.over ? Theme.color.themeFill_Over : Theme.color.themeFill
        height: 40 * skin.hostComponent.iconScale
        scale: skin.on.down ? 0.9 : skin.on.over ? 1.1 : 1
    }
}
