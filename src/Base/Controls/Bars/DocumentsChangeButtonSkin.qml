import QtQuick
import Varn.Components
import App.Buttons

/// An answer in the box that asks about a change of documents: an icon above its label.
PushSkin {
    id: skin
    property IconButton hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label

    cornerRadius: Guide.controlCorner
    implicitHeight: Math.max(2 * Guide.target, icon.height + label.implicitHeight + Guide.space1 + 2 * Guide.space3)
    implicitWidth: Math.max(2 * Guide.target, label.implicitWidth + 2 * Guide.space3)
    opacity: on.disabled ? 0.5 : 1

    Rectangle {
        anchors.fill: parent
        border.color: Theme.color.toolButtonIconFill
        border.width: Guide.strongLine
        color: Theme.color.tileHeaderBackgroundFill
        radius: skin.cornerRadius
    }
    ActionIcon {
        id: icon
        anchors.bottom: label.top
        anchors.bottomMargin: Guide.space1
        anchors.horizontalCenter: parent.horizontalCenter
        button: skin
        height: Guide.icon * skin.hostComponent.iconScale
        scale: skin.on.down ? 0.9 : skin.on.over ? 1.1 : 1
    }
    Label {
        id: label
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.space3
        anchors.left: parent.left
        anchors.right: parent.right
        elide: Text.ElideRight
        horizontalAlignment: Text.AlignHCenter
    }
}
