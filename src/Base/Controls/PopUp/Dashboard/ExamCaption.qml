import QtQuick
import Varn.Components
import App.Labels

/// Names a column of the exams.
ShrinkingLabel {
    color: Theme.color.tileFontColor
    font.bold: true
    font.pixelSize: Guide.captionText
    height: parent?.height ?? 0
    maxDisplayedLines: 1
}
