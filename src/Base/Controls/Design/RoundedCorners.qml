import QtQuick
import Varn.Components

/// Rounds the corners of the picture below it, on a white card.
Item {
    anchors.fill: parent
    clip: true // what stands around the picture stays whole

    Rectangle {
        anchors.fill: parent
        anchors.margins: -border.width
        border.color: Theme.color.tileHeaderBackgroundFill
        border.width: Guide.controlCorner
        color: "transparent"
        radius: 2 * Guide.controlCorner
    }
}
