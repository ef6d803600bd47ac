import QtQuick
import Varn.Components
import App.Buttons

/// An icon of the header.
PushSkin {
    id: skin
    property IconButton hostComponent
    property alias iconMask: icon

    cornerRadius: Guide.controlCorner
    implicitHeight: 60
    implicitWidth: Guide.headerButton
    opacity: on.disabled ? 0.5 : 1

    ActionIcon {
        id: icon
        anchors.centerIn: parent
        button: skin
        scale: skin.on.down ? 0.9 : skin.on.over ? 1.1 : 1
    }
}
