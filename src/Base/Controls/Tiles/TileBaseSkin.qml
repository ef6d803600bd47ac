import QtQuick
import Varn.Components
import App.Menus

/// The ordinary tile: the title and a text below it.
TileCard {
    id: skin
    property TileBase hostComponent
    /// Narrow tiles of phones have no room for one: long words have to be larger than the text below.
    readonly property string icon: Guide.phone && width < 400 ? "" : hostComponent.icon

    dimmed: hostComponent.dimmed
    infoBesideTitle: width > 400
    implicitHeight: Guide.phone ? 203 : 136
    implicitWidth: Guide.phone ? 462 : 502

    TileTitle {
        id: title
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        anchors.topMargin: Guide.phone && !skin.icon ? Guide.space2 : 0
        dimmed: skin.dimmed
        endPadding: skin.infoBesideTitle ? skin.infoButton.width : 0
        highlighted: skin.on.active
        iconSource: skin.icon
        label: Texts.get(skin.hostComponent.titleKey)
        maxDisplayLines: skin.icon ? 2 : 3
    }
    TileInfo {
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.space3
        anchors.left: parent.left
        // Below the title where there is room, below the icon on phones.
        anchors.leftMargin: Guide.cardPadding + (Guide.phone || !skin.icon ? 0 : Guide.iconPlate + 14)
        anchors.right: parent.right
        anchors.rightMargin: skin.infoBesideTitle ? Guide.cardPadding : skin.endPadding
        anchors.top: title.bottom
        color: skin.colors.tileFontColor
        text: skin.hostComponent.info
    }
}
