import QtQuick
import Varn.Components
import App.Menus

/// The invitation above the school's logo.
TileCard {
    id: skin
    property EvalTile hostComponent
    property alias imgLogo: imgLogo

    dimmed: hostComponent.dimmed
    implicitHeight: Guide.phone ? 203 : 136
    implicitWidth: Guide.phone ? 462 : 502

    TileTitle {
        id: title
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        dimmed: skin.dimmed
        highlighted: skin.on.active
        iconSource: Guide.phone ? "" : skin.hostComponent.icon // the title needs the room there
        label: Texts.get(skin.hostComponent.titleKey)
    }
    FailsafeImage {
        id: imgLogo
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        anchors.top: title.bottom
        gray: skin.dimmed
        height: Guide.phone ? 88 : 48
    }
}
