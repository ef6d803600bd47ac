import QtQuick
import Varn.Components
import App.Design
import App.ItemRenderers

/// A chevron that points down while the node is open, and its name.
Skin {
    id: skin
    default property alias controls: row.controls
    property NodeDataItemRenderer hostComponent
    property alias labelDisplay: row.labelDisplay

    skinStates: "normal hovered:hoveredStates down:downStates normalAndSelected:selectedStates \
                 hoveredAndSelected:hoveredStates,selectedStates downAndSelected:downStates,selectedStates"
    implicitHeight: row.implicitHeight
    implicitWidth: row.implicitWidth

    ListRow {
        id: row
        anchors.fill: parent
        down: skin.on.downStates
        hovered: skin.on.hoveredStates
        iconLeft: skin.hostComponent.iconLeft
        iconSource: skin.on.selectedStates ? "symbolArrowDown" : "symbolArrow"
        labelDisplay.font.bold: skin.on.selectedStates
    }
}
