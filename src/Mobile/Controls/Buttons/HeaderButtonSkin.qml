import QtQuick
import Varn.Components
import App.Buttons
import App.Labels

/// Light, with the icon on a plate in the app's colour.
PushSkin {
    id: skin
    property HeaderButton hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: label.implicitWidth + 2 * Guide.space4 + ground.plateWidth

    ContinuePlate {
        id: ground
        anchors.fill: parent
        body: Qt.tint("white", Qt.alpha(Theme.color.themeBackgroundFill, skin.on.down ? 0.4 : 0.2))
        plate: skin.on.down ? Theme.color.themeFill_Down : Theme.color.themeFill
    }
    ShrinkingLabel {
        id: label
        anchors.left: parent.left
        anchors.leftMargin: Guide.space4
        anchors.right: parent.right
        anchors.rightMargin: ground.plateWidth + Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        font.bold: true
        maxDisplayedLines: 1
    }
    SWFSymbol {
        id: icon
        anchors.right: parent.right
        anchors.rightMargin: (ground.plateWidth - width) / 2
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.themeIconFill
        height: Guide.icon
        source: "iconForward"
        width: height
    }
}
