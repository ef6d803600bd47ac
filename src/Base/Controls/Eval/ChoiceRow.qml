import QtQuick
import Varn.Components
import App.Labels

/// What the answers to choose have in common: a mark before the text, and a highlight that reaches beyond both.
Skin {
    id: skin
    property alias labelDisplay: label
    default property alias mark: mark.data

    skinStates: "normal:normalStates hovered:overStates down:downStates normalAndSelected:normalStates,selectedStates
                 hoveredAndSelected:overStates,selectedStates downAndSelected:downStates,selectedStates"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.phone ? 64 : 42
    implicitWidth: mark.width + Guide.space3 + label.implicitWidth

    Rectangle {
        anchors.fill: parent
        anchors.leftMargin: -Guide.space2
        anchors.rightMargin: -Guide.space2
        color: skin.on.downStates ? Theme.color.questionMCBackgroundFill_Down : Theme.color.questionBackgroundFill
        radius: skin.cornerRadius
        visible: !skin.on.normalStates
    }
    Item {
        id: mark
        anchors.left: parent.left
        anchors.verticalCenter: parent.verticalCenter
        height: Guide.tickBox
        width: height
    }
    ShrinkingLabel {
        id: label
        anchors.bottom: parent.bottom
        anchors.left: mark.right
        anchors.leftMargin: Guide.space3
        anchors.right: parent.right
        anchors.top: parent.top
        maxDisplayedLines: 2
    }
}
