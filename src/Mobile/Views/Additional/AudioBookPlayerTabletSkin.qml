import QtQuick
import Varn.Components
import App.Buttons
import App.Players

/// The position above the buttons, for narrow places.
Skin {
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
    implicitHeight: time.height + Guide.space2 + play.height
    implicitWidth: 470

    TimeBar {
        id: time
        anchors.left: parent.left
        anchors.right: parent.right
    }
    Row {
        anchors.bottom: parent.bottom
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: Guide.space3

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
}
