import QtQuick
import Varn.Components
import App.Buttons
import App.Labels

/// A tool with its name beside it; dark while it is in use.
PushSkin {
    id: skin
    property IconToolButton hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: 240

    Rectangle {
        anchors.fill: parent
        color: skin.on.down ? Theme.color.toolButtonBackgroundFill_Down
             : skin.on.over ? Theme.color.iconToolButtonFill_Over : Theme.color.toolButtonBackgroundFill
        radius: skin.cornerRadius
    }
    SWFSymbol {
        id: icon
        anchors.left: parent.left
        anchors.leftMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        fill: skin.on.down ? Theme.color.toolButtonIconFill_Down : Theme.color.toolButtonIconFill
        height: Guide.menuIcon
        width: height
    }
    ShrinkingLabel {
        id: label
        anchors.left: icon.right
        anchors.leftMargin: Guide.space4
        anchors.right: parent.right
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        color: skin.on.down ? Theme.color.toolButtonFontColor_Down : Theme.color.toolButtonFontColor
        font.pixelSize: Guide.bodyText
        maxDisplayedLines: 1
    }
}
