import QtQuick
import Varn.Components
import App.Buttons
import App.Labels

/// A tab with a line under the chosen one.
Skin {
    id: skin
    property TouchButton hostComponent
    property alias labelDisplay: label

    skinStates: "selected disabled down over up"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: label.implicitWidth + 2 * Guide.space4

    Rectangle {
        anchors.fill: parent
        anchors.margins: Guide.focusLine
        color: skin.on.selected || skin.on.over ? Theme.color.tileHeaderBackgroundFill : "transparent"
        radius: skin.cornerRadius - Guide.focusLine
    }
    ShrinkingLabel {
        id: label
        anchors.fill: parent
        anchors.leftMargin: Guide.space3
        anchors.rightMargin: Guide.space3
        font.bold: skin.on.selected
        horizontalAlignment: Text.AlignHCenter
        maxDisplayedLines: 1
    }
    Rectangle {
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.focusLine
        anchors.left: parent.left
        anchors.leftMargin: Guide.controlCorner
        anchors.right: parent.right
        anchors.rightMargin: Guide.controlCorner
        color: Theme.color.themeFill
        height: Guide.focusLine
        visible: skin.on.selected || skin.on.down
    }
}
