import QtQuick
import Varn.Components
import App.Players

/// The player alone.
Skin {
    property VideoPopUpElement hostComponent
    property alias videoPlayer: player

    implicitHeight: player.implicitHeight
    implicitWidth: player.implicitWidth

    Rectangle {
        anchors.fill: parent
        color: "black"
    }
    VideoPlayer {
        id: player
        anchors.fill: parent
    }
}
