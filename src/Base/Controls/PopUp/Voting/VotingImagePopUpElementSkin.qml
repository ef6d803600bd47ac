import QtQuick
import Varn.Components
import App.Buttons
import App.Voting

Skin {
    id: skin
    property alias btnBack: back
    property VotingImagePopUpElement hostComponent
    property alias imgDisplay: picture

    implicitHeight: 600
    implicitWidth: 1064

    Rectangle {
        anchors.fill: parent
        clip: true
        color: "white"

        MultitouchImage { id: picture }
    }
    IconButton {
        id: back
        accessibleName: Texts.get("Command.Back")
        anchors.left: parent.left
        anchors.margins: Guide.margin
        anchors.top: parent.top
        iconSource: "iconBack"
        skinClass: "FullscreenCloseButtonSkin"
    }
}
