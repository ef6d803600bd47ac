import QtQuick
import Varn.Components

/// A festive picture beside the good news.
Item {
    anchors.fill: parent

    FailsafeImage {
        id: iconMask
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: text.left
        // Only its corner in the corner of the card is round: the others lie below the header and the text.
        anchors.rightMargin: -radius
        anchors.top: parent.top
        anchors.topMargin: -radius
        crop: true
        radius: Guide.phone ? 0 : Guide.cardCorner
        source: "accountReadyPicture"
    }
    Rectangle {
        id: text
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.leftMargin: Guide.phone ? parent.width * 0.4 : 320
        anchors.top: parent.top
        color: Theme.color.tileHeaderBackgroundFill
        width: Guide.cardCorner
    }
    Column {
        anchors.left: text.left
        anchors.leftMargin: Guide.space7
        anchors.right: parent.right
        anchors.rightMargin: Guide.phone ? Guide.margin : Guide.space7
        anchors.top: parent.top
        anchors.topMargin: Guide.phone ? 96 : 80
        spacing: Guide.space2

        Label {
            anchors.left: parent.left
            anchors.right: parent.right
            color: Theme.color.tileHeaderFontColor
            font.bold: true
            font.pixelSize: Guide.figureText
            text: Texts.get("CreateAccount.Ready")
            wrapMode: Text.Wrap
        }
        Label {
            anchors.left: parent.left
            anchors.right: parent.right
            text: Texts.get("CreateAccount.Ready.Info")
            wrapMode: Text.Wrap
        }
    }
}
