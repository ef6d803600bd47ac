import QtQuick
import Varn.Components
import App.Menus

/// A large tile: the title, a text beside a picture, and how the student stands.
TileCard {
    id: skin
    property alias decoImage: decoImage
    property TileBase hostComponent

    dimmed: hostComponent.dimmed
    infoBesideTitle: true
    implicitHeight: Guide.phone ? 372 : 320
    // The exam is what the path has led to.
    implicitWidth: Guide.phone ? 462 : hostComponent?.command === "BasicMenu.TestSimulation" ? 590 : 414

    TileTitle {
        id: title
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        dimmed: skin.dimmed
        endPadding: skin.infoButton.width
        highlighted: skin.on.active
        iconSource: skin.hostComponent.icon
        label: Texts.get(skin.hostComponent.titleKey)
    }
    FailsafeImage {
        id: decoImage
        anchors.right: statistic.right
        anchors.top: title.bottom
        gray: skin.dimmed
        // Its own size: larger, its pixels would show.
        height: 122
        radius: Guide.controlCorner
        width: 146
    }
    TileInfo {
        anchors.bottom: statistic.top
        anchors.bottomMargin: Guide.space2
        anchors.left: statistic.left
        anchors.right: decoImage.left
        anchors.rightMargin: Guide.space4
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
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        sourceComponent: skin.hostComponent.statistic
    }
}
