import QtQuick
import Varn.Components
import App.Labels

/// Names a column of the exams.
Item {
    id: caption
    property alias alignment: label.horizontalAlignment
    property real endMargin: 0
    property real startMargin: 0
    property alias text: label.text

    height: parent?.height ?? 0

    ShrinkingLabel {
        id: label
        anchors.fill: parent
        anchors.leftMargin: caption.startMargin
        anchors.rightMargin: caption.endMargin
        color: Theme.color.tileFontColor
        font.bold: true
        font.pixelSize: Guide.captionText
        maxDisplayedLines: 1
    }
}
