import QtQuick
import Varn.Components
import App.Labels
import App.Menus

/// A title above a short text, and a mark that the tile leads on.
TileCard {
    id: skin
    property TileBase hostComponent

    dimmed: hostComponent.dimmed
    infoBesideTitle: true
    infoButton.y: title.y + (title.height - infoButton.height) / 2
    fill: on.down ? colors.smallTileBackgroundFill_Down
        : on.hovered ? colors.smallTileBackgroundFill_Over : colors.tileHeaderBackgroundFill
    implicitHeight: 104
    implicitWidth: Guide.phone ? 462 : 330

    ShrinkingLabel {
        id: title
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: arrow.left
        anchors.rightMargin: Guide.space1 + skin.infoButton.width
        anchors.top: parent.top
        anchors.topMargin: Guide.phone ? Guide.space2 : Guide.space4
        color: skin.on.active ? skin.colors.smallTileTitle_Over : skin.colors.tileHeaderFontColor
        font.bold: true
        font.pixelSize: Guide.headingText
        height: Guide.phone ? 38 : 28
        maxDisplayedLines: 1
        text: Texts.get(skin.hostComponent.titleKey)
        verticalAlignment: Text.AlignVCenter
    }
    TileInfo {
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.phone ? Guide.space1 : Guide.space2
        anchors.left: title.left
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        anchors.top: title.bottom
        color: skin.on.active ? skin.colors.smallTileSubtitle_Over : skin.colors.tileFontColor
        font.pixelSize: Guide.phone ? Guide.captionText : Guide.labelText
        lineHeight: Guide.phone ? 0.88 : 1
        text: skin.hostComponent.info
    }
    SWFSymbol {
        id: arrow
        anchors.right: parent.right
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: title.verticalCenter
        fill: skin.colors.themeFill
        height: Guide.icon
        source: "symbolArrow"
        width: height
    }
}
