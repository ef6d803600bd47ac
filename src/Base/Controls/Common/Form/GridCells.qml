import QtQuick
import Varn.Components

/// A text for each column, cut off where the next one begins.
Row {
    id: cells
    property bool bold: false
    property int fontSize: Guide.bodyText
    required property list<real> columnWidths
    required property list<string> texts

    anchors.fill: parent

    Repeater {
        model: cells.texts

        Label {
            required property int index
            required property string modelData
            elide: Text.ElideRight
            font.bold: cells.bold
            font.pixelSize: cells.fontSize
            height: cells.height
            leftPadding: Guide.space3
            rightPadding: Guide.space2
            text: modelData
            width: cells.columnWidths[index] ?? 0
        }
    }
}
