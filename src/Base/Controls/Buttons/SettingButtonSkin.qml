import QtQuick
import Varn.Components
import App.Buttons
import App.Labels

/// White with a strong border, the icon before the caption.
Skin {
    id: skin
    property SettingButton hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label

    skinStates: "selected disabled down over up"
    cornerRadius: Guide.controlCorner
    implicitHeight: Math.max(48, Guide.buttonHeight)
    implicitWidth: Math.max(48, (icon.visible ? icon.width + Guide.space2 : 0) + label.implicitWidth + 2 * Guide.space3)
    opacity: on.disabled ? 0.5 : 1

    Rectangle {
        anchors.fill: parent
        border.color: skin.on.selected ? Theme.color.themeFill : Theme.color.toolButtonIconFill
        border.width: Guide.strongLine
        color: skin.on.selected ? Theme.color.themeFill
             : skin.on.down ? Theme.color.buttonFill_Down
             : skin.on.over ? Theme.color.buttonFill_Over : Theme.color.tileHeaderBackgroundFill
        radius: skin.cornerRadius
    }
    SWFSymbol {
        id: icon
        anchors.left: parent.left
        anchors.leftMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        fill: skin.on.selected ? Theme.color.themeIconFill : Theme.color.themeFill
        height: Guide.markIcon
        visible: source !== ""
        width: height
    }
    ShrinkingLabel {
        id: label
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.space1
        anchors.left: icon.visible ? icon.right : parent.left
        anchors.leftMargin: icon.visible ? Guide.space2 : Guide.space3
        anchors.right: parent.right
        anchors.rightMargin: Guide.space3
        anchors.top: parent.top
        anchors.topMargin: Guide.space1
        color: skin.on.selected ? Theme.color.themeHeaderFontColor : Theme.color.tileDarkFontColor
        font.bold: true
        maxDisplayedLines: 2
        verticalAlignment: Text.AlignVCenter
    }
}
