import QtQuick
import Varn.Components
import App.Buttons

/// The icon and the label beside it, both in the colour of what can be tapped, without a ground.
PushSkin {
    id: skin
    property IconButton hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: icon.width + Guide.space3 + label.implicitWidth

    ActionIcon {
        id: icon
        anchors.left: parent.left
        anchors.verticalCenter: parent.verticalCenter
        button: skin
        height: Guide.phone ? 36 : 24
    }
    Label {
        id: label
        anchors.left: icon.right
        anchors.leftMargin: Guide.space3
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        color: icon.fill
        elide: Text.ElideRight
    }
}
