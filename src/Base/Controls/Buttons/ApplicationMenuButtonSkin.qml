import QtQuick
import Varn.Components
import App.Buttons

/// An entry of the tablet's menu row; a line below its label marks the open one.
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
        label.fontSizeMode: Text.HorizontalFit
        label.minimumPixelSize: 10
        markerDistance: skin.hostComponent.selectionDistance
    }
}
