import QtQuick
import Varn.Components
import App.Buttons
import App.Labels

/// White and with a line below it while it is the chosen one.
Skin {
    id: skin
    property TouchButton hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label

    skinStates: "selected disabled down over up"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: icon.room + label.implicitWidth + 2 * Guide.space4

    Rectangle {
        anchors.fill: parent
        anchors.margins: Guide.focusLine
        color: skin.on.selected || skin.on.over ? Theme.color.tileHeaderBackgroundFill : "transparent"
        radius: skin.cornerRadius - Guide.focusLine
    }
    SWFSymbol {
        id: icon
        readonly property real room: visible ? width + Guide.space2 : 0

        anchors.right: label.horizontalCenter
        anchors.rightMargin: label.contentWidth / 2 + Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        fill: skin.on.selected ? Theme.color.themeFill : Theme.color.toolButtonIconFill
        height: Guide.menuIcon
        visible: source !== ""
        width: height
    }
    ShrinkingLabel {
        id: label
        anchors.fill: parent
        anchors.leftMargin: Guide.space3 + icon.room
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
