import QtQuick
import Varn.Components
import App.Labels
import App.Voting

Skin {
    id: skin
    property alias handle: handle
    property SortAnswerItemRenderer hostComponent
    property alias labelDisplay: label

    skinStates: "normal hovered down:pressed dragging:pressed selected"
    cornerRadius: Guide.controlCorner
    implicitHeight: Math.max(Guide.phone ? 60 : 48, label.implicitHeight + 2 * Guide.space2)
    implicitWidth: label.implicitWidth + 80

    Rectangle {
        anchors.fill: parent
        border.color: skin.on.normal ? Theme.color.buttonBorderFill : Theme.color.themeFill
        border.width: Guide.line
        color: skin.on.pressed ? Theme.color.questionMCBackgroundFill_Down : Theme.color.questionHeaderBackgroundFill
        radius: skin.cornerRadius
    }
    Item {
        id: handle
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.top: parent.top
        width: grip.width + Guide.space5 + Guide.space4

        Column {
            id: grip
            anchors.left: parent.left
            anchors.leftMargin: Guide.space5
            anchors.verticalCenter: parent.verticalCenter
            spacing: Guide.space1

            Repeater {
                model: 2

                Rectangle {
                    color: Theme.color.toolButtonIconFill
                    height: Guide.strongLine
                    width: Guide.icon * 0.6
                }
            }
        }
    }
    ShrinkingLabel {
        id: label
        anchors.left: handle.right
        anchors.right: parent.right
        anchors.rightMargin: Guide.space4
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.questionFontColor
        font.pixelSize: Guide.phone ? Guide.labelText : Guide.bodyText
        horizontalAlignment: Text.AlignLeft
    }
}
