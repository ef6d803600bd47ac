import QtQuick
import Varn.Components
import App.Buttons

/// The icon above its label, both in the colour of what can be tapped.
PushSkin {
    id: skin
    property ToolBarButton hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label

    cornerRadius: Guide.controlCorner
    implicitHeight: Math.max(Guide.target, icon.height + label.implicitHeight)
    implicitWidth: Math.max(Guide.target, label.implicitWidth)

    Column {
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter

        ActionIcon {
            id: icon
            anchors.horizontalCenter: parent.horizontalCenter
            button: skin
            height: Guide.menuIcon
        }
        Label {
            id: label
            anchors.left: parent.left
            anchors.right: parent.right
            color: icon.fill
            elide: Text.ElideRight
            font.pixelSize: Guide.labelText
            horizontalAlignment: Text.AlignHCenter
        }
    }
}
