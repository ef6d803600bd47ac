import QtQuick
import Varn.Components

/// The ground of a list's row, with a line below it.
Rectangle {
    id: background
    /// The row's item is the one that was chosen.
    property bool chosen: false
    property bool down: false
    property bool hovered: false

    anchors.fill: parent
    color: down ? Theme.color.questionMCBackgroundFill_Down
         : chosen ? Qt.tint("white", Qt.alpha(Theme.color.themeFill, 0.1))
         : hovered ? Theme.color.questionBackgroundFill : Theme.color.tileHeaderBackgroundFill

    Rectangle {
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.top: parent.top
        color: Theme.color.themeFill
        visible: background.chosen
        width: Guide.space1
    }
    Rectangle {
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        antialiasing: true
        color: Theme.color.toolButtonBackgroundFill
        height: Guide.line
    }
}
