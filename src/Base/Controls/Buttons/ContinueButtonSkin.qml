import QtQuick
import Varn.Components
import App.Buttons
import App.Labels

/// White with a grey plate; an icon of its own stands before the label.
PushSkin {
    id: skin
    property ContinueButton hostComponent
    property alias continueIconMask: continueIcon
    readonly property var colors: on.disabled ? Theme.gray : Theme.color
    property alias iconMask: icon
    property alias labelDisplay: label

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.commandHeight
    implicitWidth: (icon.visible ? icon.width + Guide.space3 : 0) + label.implicitWidth + 2 * Guide.space5
                   + ground.plateWidth
    opacity: on.disabled ? 0.7 : 1

    ContinuePlate {
        id: ground
        anchors.fill: parent
        body: skin.on.down ? skin.colors.buttonFill_Down
            : skin.on.over ? skin.colors.buttonFill_Over : skin.colors.tileHeaderBackgroundFill
        plate: skin.on.down || skin.on.over ? skin.colors.toolButtonIconFill_Over : skin.colors.toolButtonIconFill
    }
    SWFSymbol {
        id: icon
        anchors.left: parent.left
        anchors.leftMargin: Guide.space5
        anchors.verticalCenter: parent.verticalCenter
        fill: skin.colors.tileDarkFontColor
        height: Guide.icon
        visible: source !== ""
        width: height
    }
    ShrinkingLabel {
        id: label
        anchors.left: icon.visible ? icon.right : parent.left
        anchors.leftMargin: icon.visible ? Guide.space3 : Guide.space5
        anchors.right: parent.right
        anchors.rightMargin: ground.plateWidth + Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        font.bold: true
        font.pixelSize: Guide.headingText
        maxDisplayedLines: 1
    }
    SWFSymbol {
        id: continueIcon
        anchors.right: parent.right
        anchors.rightMargin: (ground.plateWidth - width) / 2
        anchors.verticalCenter: parent.verticalCenter
        fill: skin.colors.themeIconFill
        height: Guide.commandIcon
        source: "iconForward"
        width: height
    }
}
