import QtQuick
import App.Labels

/// Makes the text that it stands in one that can be read aloud.
ReadAloud {
    id: area

    anchors.fill: parent

    // It only watches, so that the button around the text is pressed too.
    TapHandler {
        onPressedChanged: pressed ? area.onTouchBegin() : area.onTouchEnd()
    }
}
