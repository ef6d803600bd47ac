import QtQuick
import Varn.Components
import App.Menus
import App.Statistics

/// The title above a text and the progress, beside a picture.
TileCard {
    id: skin
    property alias decoImage: imgLogo
    property alias flashCardPercentage: flashCardPercentage
    property TileBase hostComponent

    dimmed: hostComponent.dimmed
    infoBesideTitle: true
    infoButton.y: (title.height - infoButton.height) / 2
    implicitHeight: Guide.phone ? 203 : 136
    implicitWidth: Guide.phone ? 304 : 328

    TileTitle {
        id: title
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        dimmed: skin.dimmed
        endPadding: skin.infoButton.width
        height: Guide.phone ? 64 : 48
        highlighted: skin.on.active
        label: Texts.get(skin.hostComponent.titleKey)
        maxDisplayLines: 1
    }
    TileInfo {
        anchors.bottom: flashCardPercentage.top
        anchors.bottomMargin: Guide.space1
        anchors.left: flashCardPercentage.left
        anchors.right: flashCardPercentage.right
        anchors.top: title.bottom
        color: skin.colors.tileFontColor
        text: skin.hostComponent.info
    }
    PercentageBar {
        id: flashCardPercentage
        anchors.bottom: imgLogo.bottom
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: imgLogo.left
        anchors.rightMargin: Guide.space3
        borderWeight: 1
        enableGlowFilters: false
    }
    FailsafeImage {
        id: imgLogo
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.cardPadding
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        anchors.top: title.bottom
        crop: true
        gray: skin.dimmed
        radius: Guide.controlCorner
        width: 0.27 * parent.width
    }
}
