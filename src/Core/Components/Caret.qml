import QtQuick
import Varn.Components

/// Shows where the next letter goes. It does not blink.
Item {
    property real lineHeight: height

    visible: parent.cursorVisible

    Rectangle {
        color: Theme.color.themeFill
        height: parent.lineHeight
        width: Guide.strongLine
        x: Math.min(0, parent.parent.width - parent.x - width) // in sight at the right edge too
    }
}
