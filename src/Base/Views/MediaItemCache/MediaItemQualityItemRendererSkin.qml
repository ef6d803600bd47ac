import QtQuick
import Varn.Components
import App.Buttons
import App.Downloads
import App.Labels

/// A row with the name, the size, and a bin where there is something to delete. Where there is a choice, it has a round box.
Skin {
    id: skin
    property alias btnDelete: bin
    property MediaItemQualityItemRenderer hostComponent
    property alias labelDisplay: label
    property alias lblSize: size

    skinStates: "normal hovered down selected"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.phone ? 72 : 64
    implicitWidth: Guide.phone ? 640 : 480

    Rectangle {
        anchors.fill: parent
        border.color: skin.on.selected || skin.on.hovered ? Theme.color.themeFill : Theme.color.buttonBorderFill
        border.width: skin.on.selected ? Guide.strongLine : Guide.line
        color: skin.on.selected ? Qt.tint("white", Qt.alpha(Theme.color.themeFill, 0.1))
             : skin.on.down ? Theme.color.questionMCBackgroundFill_Down : Theme.color.tileHeaderBackgroundFill
        radius: skin.cornerRadius
    }
    Rectangle {
        id: box
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.verticalCenter: parent.verticalCenter
        border.color: skin.on.selected ? Theme.color.themeFill : Theme.color.toolButtonIconFill
        border.width: Guide.strongLine
        color: Theme.color.tileHeaderBackgroundFill
        height: Guide.tickBox
        radius: height / 2
        visible: skin.hostComponent.interactive
        width: height

        Rectangle {
            anchors.centerIn: parent
            color: Theme.color.themeFill
            height: parent.height / 2
            radius: height / 2
            visible: skin.on.selected
            width: height
        }
    }
    ShrinkingLabel {
        id: label
        anchors.left: box.visible ? box.right : parent.left
        anchors.leftMargin: box.visible ? Guide.space3 : Guide.cardPadding
        anchors.right: size.left
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        font.bold: true
        horizontalAlignment: Text.AlignLeft
        maxDisplayedLines: 2
    }
    Label {
        id: size
        anchors.right: bin.shown ? bin.left : parent.right
        anchors.rightMargin: bin.shown ? Guide.space2 : Guide.cardPadding
        anchors.verticalCenter: parent.verticalCenter
        font.pixelSize: Guide.labelText
    }
    IconButton {
        id: bin
        accessibleName: Texts.get("MailBox.Delete")
        anchors.right: parent.right
        anchors.rightMargin: Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        destroys: true
        iconSource: "iconTrash"
        showBackground: false
    }
}
