import QtQuick
import Varn.Components
import App.Menus

/// The title above a text, beside a picture.
TileCard {
    id: skin
    property alias decoImage: decoImage
    property TileBase hostComponent

    dimmed: hostComponent.dimmed
    // Below the mark, which stands before the picture
    infoButton.anchors.rightMargin: Guide.cardPadding + decoImage.width + Guide.space3 + (Guide.icon - Guide.target) / 2
    implicitHeight: 154
    implicitWidth: 502

    TileTitle {
        id: title
        anchors.left: parent.left
        anchors.right: decoImage.left
        anchors.top: parent.top
        dimmed: skin.dimmed
        highlighted: skin.on.active
        iconSource: skin.hostComponent.icon
        label: Texts.get(skin.hostComponent.titleKey)
    }
    TileInfo {
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.space3
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding + Guide.iconPlate + 14
        anchors.right: decoImage.left
        anchors.rightMargin: skin.infoButton.shown ? Guide.target : Guide.space3
        anchors.top: title.bottom
        color: skin.colors.tileFontColor
        text: skin.hostComponent.info
    }
    FailsafeImage {
        id: decoImage
        anchors.bottom: parent.bottom
        anchors.margins: Guide.cardPadding
        anchors.right: parent.right
        anchors.top: parent.top
        crop: true
        gray: skin.dimmed
        radius: Guide.controlCorner
        width: skin.hostComponent.hasPicture ? 146 : 0
    }
}
