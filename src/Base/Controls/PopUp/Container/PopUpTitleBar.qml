import QtQuick
import Varn.Components
import App.Buttons
import App.Design

/// The title row of the larger pop-ups, with a cross at its end.
TitleRow {
    property alias closeButton: close
    property alias titleInfoDisplay: info

    Label {
        id: info
        color: Theme.color.tileFontColor
        font.pixelSize: Guide.labelText
    }
    IconButton { id: close }
}
