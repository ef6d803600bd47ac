import QtQuick
import Varn.Components
import App.Dashboard

/// A text for each of the exam's lines, beside their marks.
ExamCell {
    id: cell
    property var texts: []

    Repeater {
        model: cell.texts

        ExamText {
            required property string modelData

            height: Guide.phone ? 38 : 24
            text: modelData
        }
    }
}
