import QtQuick
import Varn.Components

/// The ground of two buttons of which one is chosen: white, with a line below it.
Item {
    id: tab
    property bool selected: false

    Rectangle {
        anchors.fill: parent
        border.color: Theme.color.buttonBorderFill
        border.width: Guide.line
        color: Theme.color.tileHeaderBackgroundFill
        opacity: tab.selected ? 1 : 0.4
        radius: Guide.controlCorner
    }
    Rectangle {
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.leftMargin: Guide.controlCorner
        anchors.right: parent.right
        anchors.rightMargin: Guide.controlCorner
        color: Theme.color.themeFill
        height: Guide.focusLine
        opacity: tab.selected ? 1 : 0
    }
}
