import QtQuick
import Varn.Components
import App.Players

/// Only the film shows the place. Who points at it is told what it is.
PushSkin {
    id: skin
    property VideoMenuEntryButton hostComponent

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: Guide.target

    Rectangle {
        anchors.bottom: parent.bottom
        anchors.horizontalCenter: parent.horizontalCenter
        color: "#1F1F1F"
        height: tip.height + 2 * Guide.space1
        radius: Guide.controlCorner
        visible: skin.on.over
        width: tip.width + 2 * Guide.space2

        Label {
            id: tip
            anchors.centerIn: parent
            color: "white"
            font.pixelSize: Guide.labelText
            text: skin.hostComponent.label
        }
    }
}
