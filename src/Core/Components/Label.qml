import QtQuick
import Varn.Components

/// A plain text.
Text {
    id: label
    Accessible.ignored: Texts.isInNameAround(label, Accessible.name)
    Accessible.name: text
    Accessible.role: Accessible.StaticText
    color: Theme.color.tileDarkFontColor
    font.family: "Noto Sans"
    font.pixelSize: Guide.bodyText
    horizontalAlignment: Text.AlignLeft // where a line starts, also for words of another script
    textFormat: Text.PlainText
    verticalAlignment: Text.AlignVCenter
}
