import QtQuick
import QtMultimedia
import Varn.Components
import App.Buttons
import App.Labels
import App.Players

/// The film above its controls, which always show.
Skin {
    id: skin
    property alias cntVideoDisplay: film
    property alias currentTimeDisplay: time.currentTimeDisplay
    property alias decoImage: placeholder
    property alias durationDisplay: time.durationDisplay
    property alias fullscreenButton: fullscreen
    property EmbeddedVideoPlayer hostComponent
    property alias loadingContainer: loading
    property alias loadingStatusDisplay: loading.loadingStatusDisplay
    property alias playPauseButton: play
    property alias scrubBar: time.scrubBar
    property alias volumeBar: volume.volumeBar

    LayoutMirroring.childrenInherit: true
    LayoutMirroring.enabled: false
    skinStates: "noVideo videoOnly videoWithControlBar"
    implicitHeight: 446
    implicitWidth: Guide.phone ? 640 : 480

    Rectangle {
        anchors.fill: parent
        color: Theme.color.tileHeaderBackgroundFill
        radius: Guide.cardCorner
    }
    Item {
        id: screen
        anchors.bottom: time.top
        anchors.left: parent.left
        anchors.margins: Guide.cardPadding
        anchors.right: parent.right
        anchors.top: parent.top

        Rectangle {
            anchors.fill: parent
            color: "black"
            visible: !skin.on.noVideo
        }
        VideoOutput {
            id: film
            anchors.fill: parent
        }
        Item {
            anchors.fill: parent
            visible: skin.on.noVideo

            FailsafeImage {
                id: placeholder
                anchors.fill: parent
                crop: true
                radius: Guide.controlCorner
            }
            Rectangle {
                anchors.bottom: parent.bottom
                anchors.left: parent.left
                anchors.right: parent.right
                color: Qt.alpha(Theme.color.tileHeaderBackgroundFill, 0.9)
                height: hint.height + 2 * Guide.space3

                ShrinkingLabel {
                    id: hint
                    anchors.left: parent.left
                    anchors.margins: Guide.space3
                    anchors.right: parent.right
                    anchors.verticalCenter: parent.verticalCenter
                    horizontalAlignment: Text.AlignHCenter
                    maxDisplayedLines: 2
                    text: Texts.get("Video.Choose")
                }
            }
        }
        LoadingRow { id: loading }
    }
    TimeBar {
        id: time
        anchors.bottom: play.top
        anchors.bottomMargin: Guide.space2
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        scrubBar.enabled: !skin.on.noVideo
    }
    PlayButton {
        id: play
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.margins: Guide.cardPadding
        enabled: !skin.on.noVideo
    }
    VolumeControl {
        id: volume
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.verticalCenter: play.verticalCenter
    }
    CommandButton {
        id: fullscreen
        accessibleName: Texts.get("Access.Fullscreen")
        anchors.bottom: parent.bottom
        anchors.margins: Guide.cardPadding
        anchors.right: parent.right
        enabled: !skin.on.noVideo
        iconSource: "iconFullscreen"
    }
}
