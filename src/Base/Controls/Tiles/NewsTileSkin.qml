import QtQuick
import Varn.Components
import App.Labels
import App.Menus

/// A high tile: the picture of the newest article across it, below it the first articles, and the way in. Until there
/// are any, it looks like those of the other products.
ProductTileSkin {
    id: skin
    property alias newsImage: newsImage

    readonly property NewsTile tile: hostComponent as NewsTile
    readonly property bool narrow: width < (Guide.phone ? 400 : 300)

    pictureShare: !loadedNewsGroup.visible ? 0.45 : narrow ? (Guide.phone ? 0.18 : 0.27) : (Guide.phone ? 0.33 : 0.36)
    info.visible: !loadedNewsGroup.visible

    FailsafeImage {
        id: newsImage
        anchors.fill: skin.decoImage
        crop: true
        gray: skin.dimmed
        radius: Guide.controlCorner
        visible: false
    }
    Column {
        id: loadedNewsGroup
        anchors.left: skin.info.left
        anchors.right: skin.info.right
        anchors.top: skin.info.top
        spacing: Guide.space1
        visible: skin.tile !== null && skin.tile.news.length > 0

        Repeater {
            model: skin.tile ? skin.tile.news : []

            Column {
                id: article
                required property var modelData

                width: parent?.width ?? 0

                Label {
                    color: Theme.color.tileFontColor
                    font.pixelSize: Guide.captionText
                    text: article.modelData.date
                    width: parent?.width ?? 0
                }
                Label {
                    color: Theme.color.tileDarkFontColor
                    elide: Text.ElideRight
                    font.pixelSize: Guide.labelText
                    maximumLineCount: article.width < (Guide.phone ? 380 : 280) ? 2 : 1
                    text: article.modelData.title
                    width: parent?.width ?? 0
                    wrapMode: Text.Wrap
                }
            }
        }
    }
}
