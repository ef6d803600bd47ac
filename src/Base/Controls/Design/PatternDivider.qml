import QtQuick
import Varn.Components

/// A band between two blocks of a screen.
Item {
    implicitHeight: Guide.space1
    implicitWidth: Guide.space7

    Rectangle {
        anchors.fill: parent
        color: Theme.color.toolButtonBackgroundFill
    }
    Rectangle {
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        color: Theme.color.themeBackgroundFill
        height: parent.height / 2
    }
}
