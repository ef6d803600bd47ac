import QtQuick
import Varn.Components
import App.TextInputs

/// Looks like a text field, with an arrow at the end: behind it is a choice.
PushSkin {
    id: skin
    property PushButton hostComponent
    property alias labelDisplay: label

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.buttonHeight
    implicitWidth: label.implicitWidth + arrow.width + 2 * Guide.space3

    InputFrame {
        anchors.fill: parent
        ground: skin.on.down ? Theme.color.checkBoxBackgroundFill_Down
              : skin.on.over ? Theme.color.checkBoxBackgroundFill_Over : Theme.color.checkBoxBackgroundFill
    }
    Label {
        id: label
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.leftMargin: Guide.space3
        anchors.right: arrow.left
        anchors.top: parent.top
        elide: Text.ElideRight
    }
    SWFSymbol {
        id: arrow
        anchors.right: parent.right
        anchors.rightMargin: Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        fill: skin.on.down || skin.on.over ? Theme.color.toolButtonIconFill_Over : Theme.color.toolButtonIconFill
        height: Guide.icon
        source: "symbolArrowDown"
        width: height
    }
}
