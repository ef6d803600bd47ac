import QtQuick
import Varn.Components
import App.Buttons
import App.Labels

/// A tab with a line under the chosen one.
Skin {
    id: skin
    readonly property string area: hostComponent.area || "theme"
    property AreaTabButton hostComponent
    property alias labelDisplay: label

    skinStates: "selected disabled down over up"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: Math.ceil(whole.width) + 2 * Guide.space4

    // The label is bold only while the tab is chosen.
    WholeLine {
        id: whole
        font.pixelSize: skin.hostComponent.labelFontsize
        text: label.text
    }
    Rectangle {
        anchors.fill: parent
        anchors.margins: Guide.focusLine
        color: skin.on.selected || skin.on.over ? Theme.color.tileHeaderBackgroundFill : "transparent"
        radius: skin.cornerRadius - Guide.focusLine
    }
    ShrinkingLabel {
        id: label
        anchors.fill: parent
        anchors.bottomMargin: skin.hostComponent.borderWeight
        anchors.margins: skin.hostComponent.padding
        color: skin.on.up ? Theme.color.tileDarkFontColor : Theme.color.tileHeaderFontColor
        font.bold: skin.on.selected
        font.pixelSize: skin.hostComponent.labelFontsize
        horizontalAlignment: Text.AlignHCenter
        maxDisplayedLines: skin.hostComponent.maxDisplayedLines
    }
    Rectangle {
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.focusLine
        anchors.left: parent.left
        anchors.leftMargin: Guide.controlCorner
        anchors.right: parent.right
        anchors.rightMargin: Guide.controlCorner
        color: Theme.color[skin.area + (skin.on.down ? "Fill_Down" : "Fill")]
        height: skin.hostComponent.borderWeight
        visible: skin.on.selected || skin.on.down
    }
}
