import QtQuick
import Varn.Components
import App.Additional
import App.Design
import App.Players

/// The videos, and the player beside them.
Skin {
    id: skin
    property VideoListView hostComponent
    property alias scroller: list.scroller
    property alias videoGroup: list.group
    property alias videoPlayer: player

    implicitHeight: 446
    implicitWidth: 984

    Card {
        id: card
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.top: parent.top
        width: (parent.width - Guide.margin) / 2

        AidList {
            id: list
            anchors.fill: parent
            empty: skin.hostComponent.isEmpty
            failed: skin.hostComponent.hasFailed
            notice: Texts.get("VideoList.Notice")
        }
    }
    Card {
        anchors.bottom: parent.bottom
        anchors.right: parent.right
        anchors.top: parent.top
        width: card.width

        EmbeddedVideoPlayer {
            id: player
            anchors.fill: parent
        }
    }
}
