import QtQuick
import Varn.Components

/// The white box that a pop-up stands in.
Rectangle {
    id: box
    color: Theme.color.tileHeaderBackgroundFill
    radius: Guide.cardCorner

    DropShadow {
        anchors.fill: parent
        blur: 28
        distance: 10
        radius: box.radius
        strength: 0.3
        z: -1
    }
}
