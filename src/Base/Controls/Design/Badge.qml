import QtQuick
import Varn.Components

/// A short word or number on a colour of its own.
Rectangle {
    property alias label: label.text
    property alias labelColor: label.color

    color: Theme.color.feedbackNewFill
    implicitHeight: Guide.phone ? 34 : 22
    implicitWidth: Math.max(implicitHeight, label.implicitWidth + 2 * Guide.space2)
    radius: Guide.markCorner

    Label {
        id: label
        anchors.centerIn: parent
        font.bold: true
        font.pixelSize: Guide.captionText
    }
}
