import QtQuick
import Varn.Components
import App.Buttons

/// Grey, with an icon before its label.
PushSkin {
    id: skin
    property IconButton hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: icon.width + label.implicitWidth + Guide.space2 + 2 * Guide.space4
    opacity: on.disabled ? 0.5 : 1

    Rectangle {
        anchors.fill: parent
        border.color: Theme.color.commandBorderFill
        border.width: Guide.line
        color: skin.on.down ? Theme.color.commandFill_Down
             : skin.on.over ? Theme.color.commandFill_Over : Theme.color.commandFill
        radius: skin.cornerRadius
    }
    SWFSymbol {
        id: icon
        anchors.left: parent.left
        anchors.leftMargin: Guide.space4
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.tileDarkFontColor
        height: Guide.markIcon
        width: height
    }
    Label {
        id: label
        anchors.left: icon.right
        anchors.leftMargin: Guide.space2
        anchors.right: parent.right
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.tileDarkFontColor
        elide: Text.ElideRight
        font.bold: true
    }
}
