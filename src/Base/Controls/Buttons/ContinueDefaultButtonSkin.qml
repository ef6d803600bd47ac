import QtQuick
import Varn.Components
import App.Buttons
import App.Labels

/// The one coloured action of a screen.
PushSkin {
    id: skin
    property ContinueDefaultButton hostComponent
    readonly property var colors: on.disabled ? Theme.gray : Theme.color
    property alias iconMask: icon
    property alias labelDisplay: label

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.commandHeight
    implicitWidth: label.implicitWidth + 2 * Guide.space5 + ground.plateWidth
    opacity: on.disabled ? 0.7 : 1

    ContinuePlate {
        id: ground
        anchors.fill: parent
        body: Qt.tint("white", Qt.alpha(skin.colors.themeBackgroundFill, 0.2))
        plate: skin.on.down ? skin.colors.themeFill_Down
             : skin.on.over ? skin.colors.themeFill_Over : skin.colors.themeFill
    }
    ShrinkingLabel {
        id: label
        anchors.left: parent.left
        anchors.leftMargin: Guide.space5
        anchors.right: parent.right
        anchors.rightMargin: ground.plateWidth + Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        color: skin.hostComponent.labelColor
        font.bold: true
        font.pixelSize: skin.hostComponent.labelSize || Guide.headingText
        maxDisplayedLines: 1
    }
    SWFSymbol {
        id: icon
        anchors.right: parent.right
        anchors.rightMargin: (ground.plateWidth - width) / 2
        anchors.verticalCenter: parent.verticalCenter
        fill: skin.colors.themeIconFill
        height: Guide.commandIcon
        source: "iconForward"
        width: height
    }
}
