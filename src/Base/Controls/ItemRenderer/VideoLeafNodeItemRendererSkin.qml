import QtQuick
import Varn.Components
import App.ItemRenderers
import App.Labels

/// A play sign and the video's name.
Skin {
    id: skin
    property VideoLeafNodeItemRenderer hostComponent
    property alias labelDisplay: label

    skinStates: "normal hovered down"
    implicitHeight: Guide.phone ? 68 : 48
    implicitWidth: Guide.phone ? 640 : 480

    RowBackground {
        down: skin.on.down
        hovered: skin.on.hovered
    }
    SWFSymbol {
        id: iconMask
        anchors.left: parent.left
        anchors.leftMargin: skin.hostComponent.iconLeft
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.themeFill
        height: Guide.menuIcon
        source: "iconPlayVideo"
        width: height
    }
    ShrinkingLabel {
        id: label
        anchors.left: iconMask.right
        anchors.leftMargin: Guide.space3
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        anchors.verticalCenter: parent.verticalCenter
        maxDisplayedLines: 2
    }
}
