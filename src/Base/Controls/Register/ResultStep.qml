import QtQuick
import Varn.Components

/// A festive picture beside the good news.
Item {
    anchors.fill: parent

    FailsafeImage {
        id: iconMask
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.top: parent.top
        crop: true
        source: "accountReadyPicture"
        width: Guide.phone ? parent.width * 0.4 : 320
    }
    Column {
        anchors.left: iconMask.right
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
