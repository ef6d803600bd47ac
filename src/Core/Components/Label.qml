import QtQuick
import Varn.Components

/// A plain text.
Text {
    color: Theme.color.tileDarkFontColor
    font.family: "Noto Sans"
    font.pixelSize: Guide.bodyText
    lineHeight: font.pixelSize * (Texts.rightToLeft ? 1.5 : 1.3)
    lineHeightMode: Text.FixedHeight
    textFormat: Text.PlainText
    verticalAlignment: Text.AlignVCenter
}
