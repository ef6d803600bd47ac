import QtQuick
import Varn.Components
import App.Design
import App.Menus

/// What the skins of all tiles have in common: a white card, which gets a frame and gives way a little when it
/// is pressed.
Skin {
    id: card
    property bool dimmed: false
    property color fill: colors.tileHeaderBackgroundFill
    property alias infoButton: infoButton
    /// Where the tile is full below its title, the info button stands before the mark that it leads on, else
    /// below it.
    property bool infoBesideTitle: false
    /// How far before the tile its title ends.
    property real titleInset: 0
    /// What a text beside the info button leaves free at its end.
    readonly property real endPadding: infoButton.shown ? infoButton.width + infoButton.anchors.rightMargin
                                                        : Guide.cardPadding
    readonly property var colors: dimmed ? Theme.gray : Theme.color
    default property alias content: content.data

    skinStates: "normal hovered:active down:active"
    cornerRadius: Guide.cardCorner
    opacity: dimmed ? 0.7 : 1

    Card {
        anchors.fill: parent
        color: card.fill
    }
    Item {
        id: content
        anchors.fill: parent
        scale: card.on.down ? 0.98 : 1

        TileInfoButton {
            id: infoButton
            anchors.right: parent.right
            anchors.rightMargin: card.titleInset + Guide.space3
                                 + (card.infoBesideTitle ? Guide.icon : (Guide.icon - Guide.target) / 2)
            y: card.infoBesideTitle ? ((Guide.phone ? 88 : 72) - height) / 2 : Guide.phone ? 80 : 60
            z: 1
        }

        Behavior on scale { NumberAnimation { duration: 100; easing.type: Easing.OutQuad } }
    }
    Rectangle {
        id: hoverBorder
        anchors.fill: parent
        border.color: card.colors.themeFill
        border.width: 3
        color: "transparent"
        opacity: card.on.active ? 1 : 0
        radius: card.cornerRadius

        Behavior on opacity { NumberAnimation { duration: 100; easing.type: Easing.OutQuad } }
    }
}
