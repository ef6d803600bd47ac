import QtQuick
import Varn.Components

/// Shows where the dragged option would come to stand.
Item {
    Rectangle {
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.themeFill
        height: 6
        radius: 3
    }
}
