import QtQuick
import Varn.Components
import App.Buttons

/// The main button of a form, with an icon before its label.
PushSkin {
    id: skin
    property IconButton hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.commandHeight
    implicitWidth: icon.width + label.implicitWidth + 2 * Guide.space6
    opacity: on.disabled ? 0.5 : 1

    Rectangle {
        anchors.fill: parent
        color: skin.on.down ? Theme.color.themeFill_Down
             : skin.on.over ? Theme.color.themeFill_Over : Theme.color.themeFill
        radius: skin.cornerRadius
    }
    Row {
        anchors.centerIn: parent
        spacing: Guide.space3

        SWFSymbol {
            id: icon
            anchors.verticalCenter: parent.verticalCenter
            fill: Theme.color.themeIconFill
            height: Guide.icon
            width: height
        }
        Label {
            id: label
            anchors.verticalCenter: parent.verticalCenter
            color: Theme.color.themeHeaderFontColor
            elide: Text.ElideRight
            font.bold: true
            font.pixelSize: Guide.headingText
            width: Math.min(implicitWidth, skin.width - icon.width - 3 * Guide.space3)
        }
    }
}
