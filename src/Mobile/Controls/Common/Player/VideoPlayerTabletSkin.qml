import QtQuick
import QtMultimedia
import Varn.Components
import App.Players

/// The film fills the player; the controls lie over it and fade.
Skin {
    id: skin
    property alias cntVideoDisplay: film
    property alias controlBar: bar
    property alias currentTimeDisplay: time.currentTimeDisplay
    property alias durationDisplay: time.durationDisplay
    property VideoPlayer hostComponent
    property alias loadingContainer: loading
    property alias loadingStatusDisplay: loading.loadingStatusDisplay
    property alias playPauseButton: play
    property alias scrubBar: time.scrubBar
    property alias supplement: time.supplement

    LayoutMirroring.childrenInherit: true
    LayoutMirroring.enabled: false
    skinStates: "videoOnly videoWithControlBar"
    implicitHeight: 480
    implicitWidth: 640

    Rectangle {
        anchors.fill: parent
        color: "black"
    }
    VideoOutput {
        id: film
        anchors.fill: parent
    }
    LoadingRow { id: loading }
    Rectangle {
        id: bar
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.margins: Guide.margin
        anchors.right: parent.right
        color: Theme.color.tileHeaderBackgroundFill
        height: Guide.phone ? 100 : 80
        opacity: skin.on.videoWithControlBar ? 1 : 0
        radius: Guide.cardCorner
        visible: opacity > 0
        Behavior on opacity { NumberAnimation { duration: 200 } }

        PlayButton {
            id: play
            anchors.left: parent.left
            anchors.leftMargin: Guide.space3
            anchors.verticalCenter: parent.verticalCenter
        }
        TimeBar {
            id: time
            anchors.left: play.right
            anchors.leftMargin: Guide.space4
            anchors.right: parent.right
            anchors.rightMargin: Guide.space4
            anchors.verticalCenter: parent.verticalCenter
        }
    }
}
