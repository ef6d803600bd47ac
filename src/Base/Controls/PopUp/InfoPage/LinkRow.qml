import QtQuick
import Varn.Components
import App.Labels

/// A row with an icon and a text that leads somewhere.
Item {
    id: row
    property alias iconMask: icon
    property alias labelDisplay: label
    required property Skin button

    anchors.fill: parent
    implicitHeight: Guide.buttonHeight
    implicitWidth: icon.width + label.implicitWidth + arrow.width + 4 * Guide.space3

    Rectangle {
        anchors.fill: parent
        border.color: Theme.color.buttonBorderFill
        border.width: Guide.line
        color: row.button.on.down ? Theme.color.buttonFill_Down
             : row.button.on.over ? Theme.color.buttonFill_Over : Theme.color.tileHeaderBackgroundFill
        radius: Guide.controlCorner
    }
    SWFSymbol {
        id: icon
        anchors.left: parent.left
        anchors.leftMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.themeFill
        height: Guide.markIcon
        width: height
    }
    ShrinkingLabel {
        id: label
        anchors.left: icon.right
        anchors.leftMargin: Guide.space3
        anchors.right: arrow.left
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        maxDisplayedLines: 1
    }
    SWFSymbol {
        id: arrow
        anchors.right: parent.right
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.themeFill
        height: Guide.markIcon
        source: "symbolArrow"
        width: height
    }
}
