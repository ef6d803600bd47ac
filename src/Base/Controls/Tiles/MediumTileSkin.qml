import QtQuick
import Varn.Components
import App.Menus

/// Only a title.
TileCard {
    id: skin
    property TileBase hostComponent

    dimmed: hostComponent.dimmed
    infoButton.anchors.rightMargin: Guide.space3 + Guide.icon
    infoButton.y: (height - infoButton.height) / 2
    implicitHeight: 100
    implicitWidth: 502

    TileTitle {
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        dimmed: skin.dimmed
        endPadding: skin.infoButton.width
        highlighted: skin.on.active
        iconSource: skin.hostComponent.icon
        label: Texts.get(skin.hostComponent.titleKey)
    }
}
