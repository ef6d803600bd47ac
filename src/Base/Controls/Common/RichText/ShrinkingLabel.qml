import QtQuick
import Varn.Components
import App.Labels

/// A label whose text gets smaller until it fits. `font.pixelSize` is the size that it has where there is room.
Label {
    id: label
    /// 0 is no limit.
    property alias maxDisplayedLines: shrinker.maxDisplayedLines
    property alias shrinking: shrinker.shrinking
    /// In narrow places, a text with a long word gets smaller, too, before the word breaks.
    property alias keepsAllWords: shrinker.keepsAllWords

    elide: Text.ElideRight
    maximumLineCount: maxDisplayedLines > 0 ? maxDisplayedLines : 100
    wrapMode: Text.Wrap

    TextShrinker {
        id: shrinker
        keepsWords: true
    }
}
