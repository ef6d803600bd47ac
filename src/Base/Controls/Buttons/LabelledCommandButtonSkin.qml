import QtQuick
import Varn.Components
import App.Buttons
import App.Labels

/// A command in words, with its icon before them; without words it is as small as the icon.
PushSkin {
    id: skin
    property IconButton hostComponent
    property alias iconMask: icon
    readonly property color ink: main ? Theme.color.themeHeaderFontColor : Theme.color.tileDarkFontColor
    readonly property bool isBare: label.text === ""
    property alias labelDisplay: label
    /// In the colour of the screen's main action.
    property bool main: false

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.phone ? 64 : 44
    implicitWidth: isBare ? implicitHeight + Guide.space2
                          : icon.width + label.implicitWidth + Guide.space2 + 2 * Guide.space4
    opacity: on.disabled ? 0.5 : 1

    Rectangle {
        anchors.fill: parent
        border.color: Theme.color.commandBorderFill
        border.width: skin.main ? 0 : Guide.line
        color: skin.main ? (skin.on.down ? Theme.color.themeFill_Down
                                         : skin.on.over ? Theme.color.themeFill_Over : Theme.color.themeFill)
             : skin.on.down ? Theme.color.commandFill_Down
             : skin.on.over ? Theme.color.commandFill_Over : Theme.color.commandFill
        radius: skin.cornerRadius
    }
    SWFSymbol {
        id: icon
        anchors.right: label.horizontalCenter
        anchors.rightMargin: skin.isBare ? -width / 2 : label.contentWidth / 2 + Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        fill: skin.ink
        height: Guide.menuIcon
        width: height
    }
    ShrinkingLabel {
        id: label
        anchors.fill: parent
        anchors.leftMargin: skin.isBare ? 0 : Guide.space3 + (icon.source ? icon.width + Guide.space2 : 0)
        anchors.rightMargin: skin.isBare ? 0 : Guide.space3
        color: skin.ink
        font.bold: true
        font.pixelSize: Guide.labelText
        horizontalAlignment: Text.AlignHCenter
        maxDisplayedLines: 2
    }
}
