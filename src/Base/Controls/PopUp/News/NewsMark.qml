import QtQuick
import Varn.Components

/// A word in a frame: what kind of article it is.
Rectangle {
    property alias text: label.text

    border.color: Theme.color.tileFontColor
    border.width: Guide.line
    color: "transparent"
    height: label.implicitHeight + 2 * Guide.space1
    radius: Guide.markCorner
    width: label.implicitWidth + 2 * Guide.space2

    Label {
        id: label
        anchors.centerIn: parent
        color: Theme.color.tileFontColor
        font.bold: true
        font.pixelSize: Guide.captionText
    }
}
