import QtQuick
import Varn.Components
import App.Buttons

/// The same, with an icon that also answers the pointer with its size.
Skin {
    id: skin
    property ApplicationMenuButton hostComponent
    property alias iconMask: entry.icon
    property alias labelDisplay: entry.label

    skinStates: "selected disabled down over up"
    cornerRadius: Guide.controlCorner
    implicitHeight: entry.implicitHeight
    implicitWidth: entry.implicitWidth
    opacity: on.disabled ? 0.5 : 1

    MenuEntry {
        id: entry
        anchors.fill: parent
        button: skin
        icon.scale: skin.on.down ? 0.9 : skin.on.over ? 1.1 : 1
        label.fontSizeMode: Text.HorizontalFit
        label.minimumPixelSize: 10
        markerDistance: skin.hostComponent.selectionDistance
    }
}
