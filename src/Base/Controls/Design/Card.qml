import QtQuick
import Varn.Components

/// The white card that a screen or a part of it stands on.
Rectangle {
    id: card
    /// Without corners and shadow: most phone screens are white from edge to edge.
    property bool flat: false
    /// Far above the rest, as boxes are.
    property bool raised: false

    color: Theme.color.tileHeaderBackgroundFill
    radius: flat ? 0 : Guide.cardCorner

    DropShadow {
        anchors.fill: parent
        blur: card.raised ? 28 : 10
        distance: card.raised ? 10 : 2
        radius: card.radius
        strength: card.raised ? 0.3 : 0.1
        visible: !card.flat
        z: -1
    }
}
