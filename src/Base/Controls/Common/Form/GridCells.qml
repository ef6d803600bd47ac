import QtQuick
import Varn.Components
import App.FormControls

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
            id: cell
            required property int index
            required property string modelData
            readonly property GridCells cells: parent as GridCells
            elide: Text.ElideRight
            font.bold: cell.cells?.bold ?? false
            font.pixelSize: cell.cells?.fontSize ?? Guide.bodyText
            height: cell.cells?.height ?? 0
            leftPadding: Guide.space3
            rightPadding: Guide.space2
            text: cell.modelData
            width: cell.cells?.columnWidths[cell.index] ?? 0
        }
    }
}
