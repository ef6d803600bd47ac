import QtQuick
import Varn.Components
import App.Buttons

/// The main button of a box. An IconButton has its icon before the caption.
PushSkin {
    id: skin
    property PushButton hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.buttonHeight
    implicitWidth: label.implicitWidth + (icon.visible ? icon.width + Guide.space4 + 2 * Guide.space3 : 2 * Guide.space6)
    opacity: on.disabled ? 0.5 : 1

    Rectangle {
        anchors.fill: parent
        color: skin.on.down ? Theme.color.themeFill_Down
             : skin.on.over ? Theme.color.themeFill_Over : Theme.color.themeFill
        radius: skin.cornerRadius
    }
    SWFSymbol {
        id: icon
        anchors.left: parent.left
        anchors.leftMargin: Guide.space4
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.themeIconFill
        height: Guide.markIcon
        visible: source !== ""
        width: height
    }
    ButtonCaption {
        id: label
        anchors.bottom: parent.bottom
        anchors.left: icon.visible ? icon.right : parent.left
        anchors.leftMargin: Guide.space3
        anchors.right: parent.right
        anchors.rightMargin: Guide.space3
        anchors.top: parent.top
        color: Theme.color.themeHeaderFontColor
    }
}
