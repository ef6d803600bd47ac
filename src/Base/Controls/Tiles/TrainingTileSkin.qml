import QtQuick
import Varn.Components
import App.Menus

/// A large tile: the title above a text and a picture, and the learning state below the text.
TileCard {
    id: skin
    property TileBase hostComponent
    property alias decoImage: decoImage
    property alias infoDisplay: info
    /// What stands below the text.
    property Item panel: statistic
    /// Without a picture there is more room for the panel.
    property real pictureWidth: Guide.phone ? 130 : 170

    dimmed: hostComponent.dimmed
    infoBesideTitle: pictureWidth > 0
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
    FailsafeImage {
        id: decoImage
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        anchors.top: title.bottom
        crop: true
        gray: skin.dimmed
        // A wide picture stays whole.
        height: implicitWidth > implicitHeight ? width * implicitHeight / implicitWidth
                                               : parent.height - title.height - Guide.cardPadding
        radius: Guide.controlCorner
        width: skin.pictureWidth
    }
    TileInfo {
        id: info
        anchors.bottom: skin.panel.top
        anchors.bottomMargin: Guide.space2
        anchors.left: statistic.left
        anchors.right: statistic.right
        anchors.rightMargin: skin.infoBesideTitle ? 0 : skin.endPadding - Guide.cardPadding
        anchors.top: title.bottom
        color: skin.colors.tileFontColor
        text: skin.hostComponent.info
    }
    Loader {
        id: statistic
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.cardPadding
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: decoImage.left
        anchors.rightMargin: Guide.phone ? Guide.space4 : Guide.space5
        sourceComponent: skin.hostComponent.statistic
    }
}
