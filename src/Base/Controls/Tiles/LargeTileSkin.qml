import QtQuick
import Varn.Components
import App.Menus

/// The title above a text, beside a picture.
TileCard {
    id: skin
    property alias decoImage: decoImage
    property TileBase hostComponent

    dimmed: hostComponent.dimmed
    infoBesideTitle: width - titleInset > 400
    implicitHeight: 154
    implicitWidth: 502
    titleInset: hostComponent.hasPicture ? decoImage.width + Guide.cardPadding : 0

    TileTitle {
        id: title
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.rightMargin: skin.titleInset
        anchors.top: parent.top
        dimmed: skin.dimmed
        endPadding: skin.infoBesideTitle ? skin.infoButton.width : 0
        highlighted: skin.on.active
        iconSource: skin.hostComponent.icon
        label: Texts.get(skin.hostComponent.titleKey)
    }
    TileInfo {
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.space3
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding + Guide.iconPlate + 14
        anchors.right: title.right
        anchors.rightMargin: skin.infoButton.shown && !skin.infoBesideTitle ? Guide.target : Guide.space3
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
