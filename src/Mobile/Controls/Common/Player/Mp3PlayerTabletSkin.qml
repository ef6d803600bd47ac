import QtQuick
import Varn.Components
import App.Buttons
import App.Players

/// The buttons at the start, the position beside them.
Skin {
    id: skin
    property alias currentTimeDisplay: time.currentTimeDisplay
    property alias durationDisplay: time.durationDisplay
    property Mp3Player hostComponent
    property alias nextButton: next
    property alias playPauseButton: play
    property alias prevButton: previous
    property alias scrubBar: time.scrubBar
    property alias supplement: time.supplement

    LayoutMirroring.childrenInherit: true
    LayoutMirroring.enabled: false
    implicitHeight: Guide.phone ? 100 : 80
    implicitWidth: 640

    Rectangle {
        anchors.fill: parent
        color: Theme.color.tileHeaderBackgroundFill
        radius: Guide.cardCorner
    }
    Row {
        id: buttons
        anchors.left: parent.left
        anchors.leftMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        spacing: Guide.space2

        CommandButton {
            id: previous
            accessibleName: Texts.get("Access.Previous")
            iconSource: "iconPlayerBack"
        }
        PlayButton { id: play }
        CommandButton {
            id: next
            accessibleName: Texts.get("Command.Next")
            iconSource: "iconPlayerForward"
        }
    }
    TimeBar {
        id: time
        anchors.left: buttons.right
        anchors.leftMargin: Guide.space4
        anchors.right: parent.right
        anchors.rightMargin: Guide.space4
        anchors.verticalCenter: parent.verticalCenter
    }
}
