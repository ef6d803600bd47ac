import QtQuick
import Varn.Components
import App.Buttons
import App.Labels

/// The one coloured action of the picture help. On phones it is the icon alone, over the picture.
Skin {
    id: skin
    readonly property color iconColor: Guide.phone ? Theme.color.themeIconFill : Theme.color.themeFill
    property IconButton hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label

    skinStates: "up over down disabled selected"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.commandHeight
    implicitWidth: Guide.phone ? implicitHeight : 240

    Rectangle {
        anchors.fill: parent
        border.color: Theme.color.themeFill
        border.width: Guide.phone ? 0 : Guide.strongLine
        color: skin.on.selected ? Theme.color.toolButtonBackgroundFill_Down
             : !Guide.phone ? Qt.tint("white", Qt.alpha(Theme.color.themeBackgroundFill, skin.on.down ? 0.5 : skin.on.over ? 0.35 : 0.2))
             : skin.on.down ? Theme.color.themeFill_Down
             : skin.on.over ? Theme.color.themeFill_Over : Theme.color.themeFill
        radius: skin.cornerRadius
    }
    SWFSymbol {
        id: icon
        anchors.left: parent.left
        anchors.leftMargin: Guide.phone ? (skin.width - width) / 2 : Guide.space4
        anchors.verticalCenter: parent.verticalCenter
        fill: skin.iconColor
        height: Guide.phone ? Guide.commandIcon : Guide.icon
        width: height
    }
    ShrinkingLabel {
        id: label
        anchors.left: icon.right
        anchors.leftMargin: Guide.space4
        anchors.right: parent.right
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.tileDarkFontColor
        font.bold: true
        font.pixelSize: Guide.bodyText
        maxDisplayedLines: 2
        visible: !Guide.phone
    }
}
