import QtQuick
import Varn.Components
import App.Labels

/// A line of an exam's row. Lines that belong to the same class stand at one height in all columns.
ShrinkingLabel {
    font.pixelSize: Guide.phone ? 28 : 16
    horizontalAlignment: parent?.column?.alignment ?? Text.AlignLeft
    maxDisplayedLines: 1
    width: parent?.width ?? 0
}
