import QtQuick
import Varn.Components
import App.Design

/// What the skins of all tiles have in common: a white card, which gets a frame and gives way a little when it
/// is pressed.
Skin {
    id: card
    property bool dimmed: false
    property color fill: colors.tileHeaderBackgroundFill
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
