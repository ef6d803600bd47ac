import QtQuick
import Varn.Components
import App.Menus

/// The title below its icon, and a text on a quiet bar at the bottom.
TileCard {
    id: skin
    property TileBase hostComponent

    skinStates: "normal down:active"
    dimmed: hostComponent.dimmed
    // The icon's line has room for it.
    infoButton.anchors.rightMargin: Guide.space3 + Guide.icon
    infoButton.y: Guide.cardPadding + (Guide.iconPlate - infoButton.height) / 2
    implicitHeight: 196
    implicitWidth: 304

    TileTitle {
        anchors.bottom: infoBar.top
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        dimmed: skin.dimmed
        highlighted: skin.on.active
        iconSource: skin.hostComponent.icon
        label: Texts.get(skin.hostComponent.titleKey)
        stacked: true
    }
    Item {
        id: infoBar
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        clip: true
        height: 60

        Rectangle {
            id: infoBarBackground
            anchors.fill: parent
            // Only the corners of the tile are round, and a low bar has them, too.
            anchors.topMargin: -2 * skin.cornerRadius
            color: skin.colors.questionBackgroundFill
            radius: skin.cornerRadius
        }
        TileInfo {
            anchors.fill: parent
            anchors.bottomMargin: Guide.space1
            anchors.leftMargin: Guide.cardPadding
            anchors.rightMargin: Guide.cardPadding
            color: skin.colors.tileFontColor
            font.pixelSize: Guide.captionText
            lineHeight: 0.88
            text: skin.hostComponent.info
            verticalAlignment: Text.AlignVCenter
        }
    }
}
