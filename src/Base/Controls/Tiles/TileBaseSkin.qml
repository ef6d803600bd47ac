import QtQuick
import Varn.Components
import App.Menus

/// The ordinary tile: the title and a text below it.
TileCard {
    id: skin
    property TileBase hostComponent

    dimmed: hostComponent.dimmed
    implicitHeight: Guide.phone ? 203 : 136
    implicitWidth: Guide.phone ? 462 : 502

    TileTitle {
        id: title
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        dimmed: skin.dimmed
        highlighted: skin.on.active
        iconSource: skin.hostComponent.icon
        label: Texts.get(skin.hostComponent.titleKey)
        // Narrow tiles have no icon, and long words still have to be larger than the text below.
        maxDisplayLines: skin.hostComponent.icon ? 2 : 3
    }
    TileInfo {
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.space3
        anchors.left: parent.left
        // Below the title where there is room, below the icon on phones.
        anchors.leftMargin: Guide.cardPadding + (Guide.phone || !skin.hostComponent.icon ? 0 : Guide.iconPlate + 14)
        anchors.right: parent.right
        anchors.rightMargin: skin.endPadding
        anchors.top: title.bottom
        color: skin.colors.tileFontColor
        text: skin.hostComponent.info
    }
}
