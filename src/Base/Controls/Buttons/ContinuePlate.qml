import QtQuick
import Varn.Components

/// The ground of the continue buttons: a light body with a strong plate at its end.
Item {
    id: ground
    property color body
    property color plate
    readonly property real plateWidth: height + Guide.space2

    FillRectangle {
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.rightMargin: ground.plateWidth
        anchors.top: parent.top
        borderFill: ground.plate
        borderWidth: Guide.strongLine
        fill: ground.body
        radius: Guide.controlCorner
        squareEnd: true
    }
    FillRectangle {
        anchors.bottom: parent.bottom
        anchors.right: parent.right
        anchors.top: parent.top
        fill: ground.plate
        radius: Guide.controlCorner
        squareStart: true
        width: ground.plateWidth
    }
}
