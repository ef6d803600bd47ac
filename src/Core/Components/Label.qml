import QtQuick
import Varn.Components

/// A plain text.
Text {
    color: Theme.color.tileDarkFontColor
    font.family: "Noto Sans"
    font.pixelSize: Guide.bodyText
    textFormat: Text.PlainText
    verticalAlignment: Text.AlignVCenter
}
