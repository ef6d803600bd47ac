import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Labels

/// A part of the training, with the button that opens its questionnaire.
QuietBox {
    property alias kindDisplay: kind
    property alias startButton: start
    property alias titleDisplay: title

    implicitHeight: Guide.phone ? 108 : 80

    Column {
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: start.left
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter

        ShrinkingLabel {
            id: title
            font.bold: true
            height: implicitHeight
            maxDisplayedLines: 2
            width: parent.width
        }
        Label {
            id: kind
            color: Theme.color.tileFontColor
            elide: Text.ElideRight
            font.pixelSize: Guide.labelText
            visible: text !== ""
            width: parent.width
        }
    }
    ContinueDefaultButton {
        id: start
        accessibleName: label + ", " + title.text
        anchors.right: parent.right
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        width: Guide.phone ? 230 : 180
    }
}
