import QtQuick
import Varn.Components

/// Measures a label as one line at its full size, whatever its room makes of it.
TextMetrics {
    font.bold: true
    font.family: Texts.fontFamily
    font.pixelSize: Guide.bodyText
}
