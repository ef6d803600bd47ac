import QtQuick
import Varn.Components

/// A band between two parts of a screen that belong together, with the area's colour at its beginning.
Item {
    implicitHeight: Guide.strongLine
    implicitWidth: 2 * Guide.target

    Rectangle {
        anchors.fill: parent
        antialiasing: true
        color: Theme.color.toolButtonBackgroundFill
    }
    Rectangle {
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.top: parent.top
        antialiasing: true
        color: Theme.color.themeFill
        width: Math.min(parent.width, Guide.target)
    }
}
