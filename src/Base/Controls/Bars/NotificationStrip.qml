import QtQuick
import Varn.Components
import App.Bars
import App.Buttons
import App.Labels

/// The content of a notification bar: an icon on its own ground, the notice, and the button that closes it.
Item {
    id: strip
    property alias btnAction: action
    property alias iconMask: icon
    required property NotificationBar bar

    anchors.fill: parent
    implicitHeight: Math.max(Guide.phone ? 72 : 52, label.implicitHeight + 2 * Guide.space2)
    implicitWidth: ground.width + label.implicitWidth + 2 * Guide.space4
                   + (strip.bar.showActionButton ? action.width : 0)

    Rectangle {
        anchors.fill: parent
        border.color: Theme.color.notificationBarBorderFill
        border.width: Guide.line
        color: Theme.color.notificationBarLabelFill
        radius: Guide.controlCorner
    }
    FillRectangle {
        id: ground
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.margins: Guide.line
        anchors.top: parent.top
        fill: Theme.color.notificationBarIconBackgroundFill
        radius: Guide.controlCorner - Guide.line
        squareEnd: true
        visible: width > 0
        width: icon.source === "" ? 0 : Guide.target

        SWFSymbol {
            id: icon
            anchors.centerIn: parent
            fill: Theme.color.notificationBarIconFill
            height: Guide.icon
            scale: strip.bar.iconScale
            width: height
        }
    }
    ShrinkingLabel {
        id: label
        anchors.left: ground.right
        anchors.leftMargin: Guide.space4
        anchors.right: strip.bar.showActionButton ? action.left : parent.right
        anchors.rightMargin: strip.bar.showActionButton ? Guide.space2 : Guide.space4
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.notificationBarLabelFontColor
        font.pixelSize: Guide.labelText
        maxDisplayedLines: 2
        text: strip.bar.text
    }
    IconButton {
        id: action
        accessibleName: Texts.get("Command.Close")
        anchors.right: parent.right
        anchors.rightMargin: Guide.space1
        anchors.verticalCenter: parent.verticalCenter
        iconSource: "iconClose"
        shown: strip.bar.showActionButton
        skinClass: "NotificationBarCloseButton"
    }
}
