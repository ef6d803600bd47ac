import QtQuick
import Varn.Components
import App.Labels
import App.Menus

/// An icon and a title on one line.
TileCard {
    id: skin
    property TileBase hostComponent

    dimmed: hostComponent.dimmed
    infoButton.anchors.rightMargin: arrow.visible ? arrow.width + arrow.anchors.rightMargin : Guide.space1
    infoButton.y: (height - infoButton.height) / 2
    fill: on.down ? colors.smallTileBackgroundFill_Down
        : on.hovered ? colors.smallTileBackgroundFill_Over : colors.tileHeaderBackgroundFill
    implicitHeight: Guide.phone ? 72 : 56
    implicitWidth: Guide.phone ? 304 : 330

    SWFSymbol {
        id: iconMask
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.verticalCenter: parent.verticalCenter
        fill: skin.colors.themeFill
        height: Guide.icon
        source: skin.hostComponent.tinyIcon
        width: height
    }
    ShrinkingLabel {
        anchors.left: iconMask.right
        anchors.leftMargin: Guide.space3
        anchors.right: skin.infoButton.left
        anchors.rightMargin: Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        color: skin.on.active ? skin.colors.smallTileTitle_Over : skin.colors.tileHeaderFontColor
        font.bold: true
        font.pixelSize: Guide.phone ? Guide.labelText : Guide.bodyText
        maxDisplayedLines: 1
        text: Texts.get(skin.hostComponent.titleKey)
    }
    SWFSymbol {
        id: arrow
        anchors.right: parent.right
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        fill: skin.colors.themeFill
        height: Guide.icon
        source: "symbolArrow"
        // Phones need the room for the title, unless the tile has a row for itself.
        visible: !Guide.phone || skin.width > 2 * skin.implicitWidth
        width: height
    }
}
