import QtQuick
import Varn.Components
import App.Buttons
import App.Labels

/// The label and an arrow on a quiet ground.
PushSkin {
    id: skin
    property TileButton hostComponent
    property alias labelDisplay: label

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: label.implicitWidth + arrow.width + 3 * Guide.space3

    Rectangle {
        anchors.fill: parent
        color: Theme.color.questionBackgroundFill
        radius: skin.cornerRadius
    }
    Rectangle {
        anchors.fill: parent
        color: skin.on.down ? Theme.color.buttonFill_Down : skin.on.over ? Theme.color.buttonFill_Over : "transparent"
        radius: skin.cornerRadius
    }
    ShrinkingLabel {
        id: label
        anchors.left: parent.left
        anchors.leftMargin: Guide.space3
        anchors.right: arrow.left
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        font.pixelSize: Guide.labelText
        maxDisplayedLines: 1
    }
    SWFSymbol {
        id: arrow
        anchors.right: parent.right
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.themeFill
        height: Guide.markIcon
        source: "iconForward"
        width: height
    }
}
