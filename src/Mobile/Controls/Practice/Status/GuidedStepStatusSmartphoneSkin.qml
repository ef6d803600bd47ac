import QtQuick
import Varn.Components
import App.PracticeStatus

/// The boxes side by side. The screen has a title row already, so that this one takes a line.
GuidedStepBoxes {
    property alias lblResultSubtitle: subtitle
    property alias lblResultTitle: title

    implicitHeight: 482
    implicitWidth: 960
    titleRow: row

    Item {
        id: row
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        height: 52

        Label {
            id: title
            anchors.left: parent.left
            anchors.verticalCenter: parent.verticalCenter
            color: Theme.color.tileHeaderFontColor
            font.bold: true
            font.pixelSize: Guide.headingText
        }
        Label {
            id: subtitle
            anchors.right: parent.right
            anchors.verticalCenter: parent.verticalCenter
            color: Theme.color.tileFontColor
            font.pixelSize: Guide.labelText
        }
    }
}
