import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Statistics

/// A card with a tree of topics: a picture at the start, which phones leave out, and the title row above the tree.
Card {
    id: screen
    property alias btnInfo: info
    property alias decoImage: picture
    property alias iconSource: titleRow.iconSource
    property alias lblSubtitle: titleRow.infoDisplay
    property alias lblTitle: titleRow.titleDisplay
    default property alias tree: tree.data

    flat: Guide.phone

    FailsafeImage {
        id: picture
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.margins: Guide.phone ? 0 : Guide.cardPadding
        anchors.top: parent.top
        crop: true
        radius: Guide.controlCorner
        width: Guide.phone ? 0 : 214
    }
    TitleRow {
        id: titleRow
        anchors.left: picture.right
        anchors.right: parent.right

        InfoButton {
            id: info
            accessibleName: Texts.get("MessageBox.Information")
        }
        TopicStatisticSwitch { visible: Guide.phone }
        TopicStatistic { skinClass: "TopicStatisticCaptionSkin" }
    }
    Item {
        id: tree
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.phone ? 0 : Guide.space3
        anchors.left: picture.right
        anchors.right: parent.right
        anchors.top: titleRow.bottom
    }
}
