import QtQuick
import Varn.Components
import App.Buttons
import App.Design

/// A tool and the one that takes its work back, on one ground.
Rectangle {
    property alias tool: tool
    property alias undo: undo

    color: Theme.color.toolButtonBackgroundFill
    implicitHeight: undo.y + undo.height
    radius: Guide.controlCorner

    IconToolButton {
        id: tool
        anchors.left: parent.left
        anchors.right: parent.right
    }
    HDividingRule {
        id: rule
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: tool.bottom
    }
    IconToolButton {
        id: undo
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: rule.bottom
    }
}
