import QtQuick
import Varn.Components

/// The ground of the continue buttons: a light body with a strong plate at its end.
Rectangle {
    id: plate
    property color body
    readonly property real plateWidth: height + Guide.space2

    radius: Guide.controlCorner

    Rectangle {
        id: inside
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.margins: Guide.strongLine
        anchors.right: parent.right
        anchors.rightMargin: plate.plateWidth
        anchors.top: parent.top
        color: plate.body
        radius: plate.radius - Guide.strongLine
    }
    // Square where it meets the plate.
    Rectangle {
        anchors.bottom: inside.bottom
        anchors.right: inside.right
        anchors.top: inside.top
        color: plate.body
        width: inside.radius
    }
}
