import QtQuick
import Varn.Components
import App.Buttons

/// A choice in the header. It takes the width that the header gives it.
PushSkin {
    id: skin
    property ExtendedIconButton hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label
    readonly property color textColor: on.down ? "black" : Theme.color.tileHeaderFontColor

    cornerRadius: Guide.controlCorner
    implicitHeight: 44
    implicitWidth: 44
    opacity: on.disabled ? 0.5 : 1

    ActionIcon {
        id: icon
        anchors.left: parent.left
        anchors.leftMargin: Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        button: skin
        scale: skin.on.down ? 0.9 : skin.on.over ? 1.1 : 1
    }
    Label {
        id: label
        anchors.left: icon.right
        anchors.leftMargin: Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        color: skin.textColor
        elide: Text.ElideRight
        font.bold: true
        width: Math.min(implicitWidth, Math.max(0, skin.width - icon.width - 2 * Guide.space2))
    }
    Row {
        anchors.left: label.right
        anchors.leftMargin: Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        spacing: Guide.space2
        visible: skin.width > skin.implicitWidth

        Label {
            anchors.verticalCenter: parent.verticalCenter
            color: skin.textColor
            text: skin.hostComponent.label2
            visible: skin.hostComponent.showLabel2 && text !== ""
        }
        Rectangle {
            anchors.verticalCenter: parent.verticalCenter
            color: skin.on.down ? Theme.color.themeFill_Down : Theme.color.themeFill
            implicitHeight: kind.implicitHeight + Guide.space1
            implicitWidth: kind.implicitWidth + 2 * Guide.space2
            radius: Guide.markCorner
            visible: kind.text !== ""

            Label {
                id: kind
                anchors.centerIn: parent
                color: Theme.color.themeHeaderFontColor
                font.pixelSize: Guide.captionText
                text: skin.hostComponent.label3
            }
        }
        SWFSymbol {
            anchors.verticalCenter: parent.verticalCenter
            fill: skin.textColor
            height: Guide.menuIcon
            source: "iconExpand"
        }
    }
}
