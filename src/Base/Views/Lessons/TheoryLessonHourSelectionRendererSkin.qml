import QtQuick
import Varn.Components
import App.Buttons
import App.ItemRenderers
import App.Labels
import App.Lessons

/// A tick box before the topic.
Skin {
    id: skin
    property TheoryLessonHourSelectionRenderer hostComponent
    property alias labelDisplay: title

    skinStates: "downAndSelected:selectedStates,downStates selected:selectedStates disabled down:downStates
                 hovered normal"
    implicitHeight: Guide.phone ? 72 : 48
    implicitWidth: 480

    RowBackground {
        down: skin.on.downStates
        hovered: skin.on.hovered
    }
    TickBox {
        id: box
        anchors.left: parent.left
        anchors.leftMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        checked: skin.on.selectedStates
    }
    ShrinkingLabel {
        id: title
        anchors.left: box.right
        anchors.leftMargin: Guide.space3
        anchors.right: parent.right
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        maxDisplayedLines: 2
    }
}
