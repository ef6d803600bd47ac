import QtQuick
import Varn.Components

/// A plain text.
Text {
    color: Theme.color.tileDarkFontColor
    font.family: "Noto Sans"
    font.pixelSize: Guide.bodyText
    horizontalAlignment: Text.AlignLeft // where a line starts, also for words of another script
    textFormat: Text.PlainText
    verticalAlignment: Text.AlignVCenter
}
