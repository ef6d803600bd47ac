import QtQuick
import Varn.Components
import App.Buttons
import App.Labels

/// White, and filled while its tool is in use.
PushSkin {
    id: skin
    property IconToolButton hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.icon + label.implicitHeight + 2 * Guide.space2
    implicitWidth: Math.max(1.5 * Guide.target, label.implicitWidth + 2 * Guide.space2)

    Rectangle {
        anchors.fill: parent
        border.color: skin.on.down ? color : Theme.color.buttonBorderFill
        border.width: Guide.line
        color: skin.on.down ? Theme.color.iconToolButtonFill_Down
             : skin.on.over ? Theme.color.iconToolButtonFill_Over : Theme.color.iconToolButtonFill
        radius: skin.cornerRadius
    }
    SWFSymbol {
        id: icon
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.top: parent.top
        anchors.topMargin: Guide.space2
        fill: skin.on.down ? Theme.color.themeIconFill : Theme.color.toolButtonIconFill
        height: Guide.icon
        width: height
    }
    ShrinkingLabel {
        id: label
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.space1
        anchors.left: parent.left
        anchors.leftMargin: Guide.space1
        anchors.right: parent.right
        anchors.rightMargin: Guide.space1
        anchors.top: icon.bottom
        color: skin.on.down ? Theme.color.themeHeaderFontColor : Theme.color.tileDarkFontColor
        font.pixelSize: Guide.labelText
        horizontalAlignment: Text.AlignHCenter
        maxDisplayedLines: 1
    }
}
