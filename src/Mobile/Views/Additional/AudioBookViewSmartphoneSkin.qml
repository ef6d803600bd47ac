import QtQuick
import Varn.Components
import App.Additional
import App.Design
import App.Players

/// The chapters above the player.
Skin {
    id: skin
    property alias audioGroup: list.group
    property AudioBookView hostComponent
    property alias mp3Player: player
    property alias scroller: list.scroller

    implicitHeight: 570
    implicitWidth: 960

    Card {
        anchors.fill: parent
        flat: true

        AidList {
            id: list
            anchors.bottom: rule.top
            anchors.left: parent.left
            anchors.right: parent.right
            anchors.top: parent.top
            empty: skin.hostComponent.isEmpty
            failed: skin.hostComponent.hasFailed
            notice: Texts.get("AudioBook.Notice")
        }
        HDividingRule {
            id: rule
            anchors.bottom: player.top
            width: parent.width
        }
        Mp3Player {
            id: player
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.right: parent.right
            autoPlay: true
        }
    }
}
