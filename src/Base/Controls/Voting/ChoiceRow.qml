import QtQuick
import Varn.Components
import App.Buttons
import App.Labels

/// An option with its box, which is round where only one can be chosen.
Rectangle {
    id: row
    property alias labelDisplay: label
    property alias round: box.round
    required property Skin skin

    anchors.fill: parent
    border.color: skin.on.selectedStates || skin.on.downStates || skin.on.overStates ? Theme.color.themeFill
                                                                                    : Theme.color.buttonBorderFill
    border.width: skin.on.selectedStates ? Guide.strongLine : Guide.line
    color: skin.on.downStates ? Theme.color.questionMCBackgroundFill_Down : Theme.color.questionHeaderBackgroundFill
    implicitHeight: Math.max(Guide.phone ? 64 : 50, label.implicitHeight + 2 * Guide.space2)
    implicitWidth: box.width + label.implicitWidth + 3 * Guide.space4
    radius: Guide.controlCorner

    TickBox {
        id: box
        anchors.left: parent.left
        anchors.leftMargin: Guide.space4
        anchors.verticalCenter: parent.verticalCenter
        checked: row.skin.on.selectedStates
    }
    ShrinkingLabel {
        id: label
        anchors.left: box.right
        anchors.leftMargin: Guide.space4
        anchors.right: parent.right
        anchors.rightMargin: Guide.space4
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.questionFontColor
        font.pixelSize: Guide.phone ? Guide.labelText : Guide.bodyText
        horizontalAlignment: Text.AlignLeft
    }
}
