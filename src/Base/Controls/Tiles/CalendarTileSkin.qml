import QtQuick
import Varn.Components
import App.Menus

/// The title above a text, and the picture of a calendar over the whole width.
TileCard {
    id: skin
    property alias decoImage2: grid
    property CalendarTile hostComponent

    dimmed: hostComponent.dimmed
    infoBesideTitle: Guide.phone // the text takes its whole line
    implicitHeight: Guide.phone ? 331 : 290
    implicitWidth: Guide.phone ? 462 : 502

    TileTitle {
        id: title
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        dimmed: skin.dimmed
        endPadding: skin.infoBesideTitle ? skin.infoButton.width : 0
        highlighted: skin.on.active
        iconSource: skin.hostComponent.icon
        label: Texts.get(skin.hostComponent.titleKey)
    }
    TileInfo {
        id: info
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: parent.right
        anchors.rightMargin: skin.infoBesideTitle ? Guide.cardPadding : skin.endPadding
        anchors.top: title.bottom
        color: skin.colors.tileFontColor
        height: Guide.phone ? 36 : 26
        maxDisplayedLines: 1
        text: skin.hostComponent.info
    }
    FailsafeImage {
        id: grid
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.margins: Guide.cardPadding
        anchors.right: parent.right
        anchors.top: info.bottom
        anchors.topMargin: Guide.space2
        crop: true
        gray: skin.dimmed
        radius: Guide.controlCorner
    }
}
