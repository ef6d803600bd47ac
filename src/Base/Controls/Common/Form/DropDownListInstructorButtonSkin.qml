import QtQuick
import Varn.Components
import App.Buttons
import App.Labels
import App.TextInputs

/// A field with an icon that opens a choice; a second text, such as the licence class, follows the first.
PushSkin {
    id: skin
    property ExtendedIconButton hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label

    readonly property real textRoom: width - icon.width - arrow.width - (more.text === "" ? 4 : 5) * Guide.space2
    /// Both get smaller together, before the first takes a second line.
    readonly property int textSize: Math.max(Guide.captionText, Math.min(
        Guide.bodyText, Math.floor(Guide.bodyText * textRoom / Math.max(1, whole.advanceWidth))))

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.buttonHeight
    implicitWidth: icon.width + label.implicitWidth + more.implicitWidth + arrow.width + 5 * Guide.space2
    opacity: on.disabled ? 0.5 : 1

    InputFrame {
        anchors.fill: parent
        ground: skin.on.down ? Theme.color.checkBoxBackgroundFill_Down
              : skin.on.over ? Theme.color.checkBoxBackgroundFill_Over : Theme.color.checkBoxBackgroundFill
    }
    WholeLine {
        id: whole
        font.bold: false
        text: label.text + more.text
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
        font.pixelSize: skin.textSize
        maximumLineCount: 2
        width: Math.min(implicitWidth, skin.textRoom - more.width)
        wrapMode: Text.Wrap
    }
    Label {
        id: more
        anchors.left: label.right
        anchors.leftMargin: Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        color: skin.hostComponent.label2color
        elide: Text.ElideRight
        font.pixelSize: skin.textSize
        text: skin.hostComponent.showLabel2 ? skin.hostComponent.label2 : ""
        width: Math.min(implicitWidth, 0.6 * skin.textRoom)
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
