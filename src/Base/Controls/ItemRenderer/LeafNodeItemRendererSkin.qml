import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.ItemRenderers

/// A round box that is ticked once the node is chosen, and its name.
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
        chosen: skin.on.selectedStates
        down: skin.on.downStates
        hovered: skin.on.hoveredStates
        iconLeft: skin.hostComponent.iconLeft + box.width + Guide.space3
    }
    TickBox {
        id: box
        anchors.left: parent.left
        anchors.leftMargin: skin.hostComponent.iconLeft
        anchors.verticalCenter: parent.verticalCenter
        checked: skin.on.selectedStates
        round: true
    }
}
