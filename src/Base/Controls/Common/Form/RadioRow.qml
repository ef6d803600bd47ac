import QtQuick
import Varn.Components
import App.FormControls
import App.Labels

/// What a radio button shows on all devices.
Item {
    id: row
    required property Skin button
    property alias labelDisplay: label

    anchors.fill: parent
    implicitHeight: Guide.target
    implicitWidth: Math.max(Guide.target, mark.width + Guide.space3 + label.implicitWidth)
    opacity: button.on.disabledStates ? 0.5 : 1

    RadioMark {
        id: mark
        button: row.button
    }
    ShrinkingLabel {
        id: label
        anchors.bottom: parent.bottom
        anchors.left: mark.right
        anchors.leftMargin: Guide.space3
        anchors.right: parent.right
        anchors.top: parent.top
    }
}
