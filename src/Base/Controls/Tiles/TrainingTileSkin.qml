import QtQuick
import Varn.Components
import App.Labels
import App.Menus

/// A large tile: the title above a text and a picture, and the learning state below the text.
TileCard {
    id: skin
    property alias decoImage: decoImage
    /// How far the learning state stands above the lower edge of the picture.
    property real statisticMargin: 0
    default property alias statistic: statistic.data

    implicitHeight: Guide.phone ? 331 : 290
    implicitWidth: Guide.phone ? 462 : 502

    TileTitle {
        id: title
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        dimmed: skin.hostComponent.dimmed
        highlighted: skin.on.active
        iconSource: skin.hostComponent.icon
        label: Texts.get(skin.hostComponent.titleKey)
    }
    FailsafeImage {
        id: decoImage
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.cardPadding
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        anchors.top: title.bottom
        crop: true
        gray: skin.hostComponent.dimmed
        radius: Guide.controlCorner
        width: Guide.phone ? 130 : 170
    }
    ShrinkingLabel {
        id: info
        anchors.bottom: statistic.top
        anchors.bottomMargin: Guide.space2
        anchors.left: statistic.left
        anchors.right: statistic.right
        anchors.top: title.bottom
        color: skin.colors.tileFontColor
        font.pixelSize: Guide.phone ? Guide.labelText : Guide.bodyText
        text: Texts.get(skin.hostComponent.infoKey)
        verticalAlignment: Text.AlignTop
    }
    Item {
        id: statistic
        anchors.bottom: decoImage.bottom
        anchors.bottomMargin: skin.statisticMargin
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: decoImage.left
        anchors.rightMargin: Guide.phone ? Guide.space4 : Guide.space5
        height: childrenRect.height
    }
}
