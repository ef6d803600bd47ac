import QtQuick
import Varn.Components
import App.Buttons
import App.Labels

/// The chosen one points at what it shows.
Skin {
    id: skin
    property TouchButton hostComponent
    property alias labelDisplay: label

    skinStates: "up over down disabled selected"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: label.implicitWidth + 2 * Guide.space4

    Rectangle {
        id: pointer
        readonly property real reach: 22

        anchors.horizontalCenter: parent.right
        anchors.verticalCenter: parent.verticalCenter
        antialiasing: true
        color: ground.color
        height: reach * Math.SQRT2
        rotation: 45
        visible: skin.on.selected
        width: height
    }
    Rectangle {
        id: ground
        anchors.fill: parent
        color: skin.on.selected ? Theme.color.themeFill : Theme.color.toolButtonBackgroundFill
        radius: skin.cornerRadius
    }
    ShrinkingLabel {
        id: label
        anchors.fill: parent
        anchors.leftMargin: Guide.space4
        anchors.rightMargin: Guide.space4
        color: skin.on.selected ? Theme.color.themeHeaderFontColor : Theme.color.tileDarkFontColor
        font.bold: skin.on.selected
        maxDisplayedLines: 1
    }
}
