import QtQuick
import Varn.Components
import App.ItemRenderers
import App.Labels

/// A chevron that points down while the node is open, and its name.
Skin {
    id: skin
    property NodeItemRenderer hostComponent
    property alias labelDisplay: label

    skinStates: "normal:normalStates hovered:hoveredStates down:downStates " +
                "normalAndSelected:normalStates,selectedStates " +
                "hoveredAndSelected:hoveredStates,selectedStates downAndSelected:downStates,selectedStates"
    implicitHeight: Guide.phone ? 68 : 48
    implicitWidth: Guide.phone ? 640 : 480

    RowBackground {
        down: skin.on.downStates
        hovered: skin.on.hoveredStates
    }
    SWFSymbol {
        id: iconMask
        anchors.left: parent.left
        anchors.leftMargin: skin.hostComponent.iconLeft
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.themeFill
        height: Guide.menuIcon
        source: skin.on.selectedStates ? "symbolArrowDown" : "symbolArrow"
        width: height
    }
    ShrinkingLabel {
        id: label
        anchors.left: iconMask.right
        anchors.leftMargin: Guide.space3
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        anchors.verticalCenter: parent.verticalCenter
        font.bold: skin.on.selectedStates
        maxDisplayedLines: 2
    }
}
