import QtQuick
import Varn.Components

/// Shows where the next letter goes. It does not blink.
Rectangle {
    color: Theme.color.themeFill
    visible: parent.cursorVisible
    width: Guide.strongLine
}
