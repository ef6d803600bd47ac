import QtQuick
import Varn.Components

/// The frame of text fields and of what opens a list: two lines around a white ground.
Rectangle {
    id: frame
    property color ground: Theme.color.themeIconFill
    property color innerBorder: Theme.color.themeFill
    /// How wide each line is.
    property int line: 2

    border.color: Theme.color.themeAlternateFill
    border.width: line
    color: "transparent" // nothing lies below another, so the whole can be half transparent
    radius: Guide.controlCorner

    Rectangle {
        anchors.fill: parent
        anchors.margins: frame.line
        border.color: frame.innerBorder
        border.width: frame.line
        color: frame.ground
        radius: frame.radius - frame.line
    }
}
