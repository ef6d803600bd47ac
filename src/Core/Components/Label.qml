import QtQuick
import Varn.Components

/// A plain text.
Text {
    id: label
    readonly property bool isRead: ScreenReader.isListening && ScreenReader.read(label)
    /// What a screen reader says in place of the text.
    property string spoken

    color: Theme.color.tileDarkFontColor
    font.family: Texts.fontFamily
    font.pixelSize: Guide.bodyText
    horizontalAlignment: Text.AlignLeft // where a line starts, also for words of another script
    // More than any plain text has: a word over many lines is measured anew for each of them.
    maximumLineCount: 100
    textFormat: Text.PlainText
    verticalAlignment: Text.AlignVCenter
}
