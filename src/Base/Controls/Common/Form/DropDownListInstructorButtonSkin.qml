import QtQuick
import Varn.Components
import App.Buttons
import App.TextInputs

/// A field with an icon that opens a choice; a second text, such as the licence class, follows the first.
PushSkin {
    id: skin
    property ExtendedIconButton hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.buttonHeight
    implicitWidth: icon.width + label.implicitWidth + more.implicitWidth + arrow.width + 5 * Guide.space2
    opacity: on.disabled ? 0.5 : 1

    InputFrame {
        anchors.fill: parent
        ground: skin.on.down ? Theme.color.checkBoxBackgroundFill_Down
              : skin.on.over ? Theme.color.checkBoxBackgroundFill_Over : Theme.color.checkBoxBackgroundFill
    }
    ActionIcon {
        id: icon
        anchors.left: parent.left
        anchors.leftMargin: Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        button: skin
        height: Guide.icon
    }
    Label {
        id: label
        anchors.left: icon.right
        anchors.leftMargin: Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        elide: Text.ElideRight
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: Guide.labelText
        width: Math.min(implicitWidth, parent.width - icon.width - arrow.width - 4 * Guide.space2)
    }
    Label {
        id: more
        anchors.left: label.right
        anchors.leftMargin: Guide.space2
        anchors.right: arrow.left
        anchors.verticalCenter: parent.verticalCenter
        color: skin.hostComponent.label2color
        elide: Text.ElideRight
        text: skin.hostComponent.showLabel2 ? skin.hostComponent.label2 : ""
    }
    SWFSymbol {
        id: arrow
        anchors.right: parent.right
        anchors.rightMargin: Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        fill: skin.on.down || skin.on.over ? Theme.color.toolButtonIconFill_Over : Theme.color.toolButtonIconFill
        height: Guide.icon
        source: "symbolArrowDown"
    }
}
