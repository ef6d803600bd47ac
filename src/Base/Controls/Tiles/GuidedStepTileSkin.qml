import QtQuick
import Varn.Components
import App.Menus

/// A high tile: the title, a picture across it, a text and how the student stands.
TileCard {
    id: skin
    property alias decoImage: decoImage
    property TileBase hostComponent

    dimmed: hostComponent.dimmed
    picture: decoImage
    implicitHeight: Guide.phone ? 546 : 446
    // The exam is what the path has led to.
    implicitWidth: Guide.phone ? 462 : hostComponent?.command === "BasicMenu.TestSimulation" ? 590 : 414

    TileTitle {
        id: title
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        dimmed: skin.dimmed
        highlighted: skin.on.active
        iconSource: skin.hostComponent.icon
        label: Texts.get(skin.hostComponent.titleKey)
    }
    FailsafeImage {
        id: decoImage
        anchors.left: statistic.left
        anchors.right: statistic.right
        anchors.top: title.bottom
        crop: true
        gray: skin.dimmed
        height: Guide.phone ? 190 : 170
        radius: Guide.controlCorner
    }
    TileInfo {
        anchors.bottom: statistic.top
        anchors.bottomMargin: Guide.space2
        anchors.left: statistic.left
        anchors.right: statistic.right
        anchors.top: decoImage.bottom
        anchors.topMargin: Guide.space3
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
