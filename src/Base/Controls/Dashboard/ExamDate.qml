import QtQuick
import Varn.Components
import App.Dashboard

/// When the exam was.
ExamCell {
    ExamText {
        font.pixelSize: Guide.bodyText
        text: parent.exam?.date ?? ""
    }
    ExamText {
        color: Theme.color.tileFontColor
        font.pixelSize: Guide.labelText
        text: parent.exam?.time ?? ""
    }
}
