import QtQuick
import Varn.Components

/// Shows where the next letter goes. It does not blink.
Item {
    id: caret
    readonly property Item editor: parent

    visible: editor.cursorVisible

    Rectangle {
        color: Theme.color.themeFill
        height: caret.editor.lineHeight ?? caret.height
        width: Guide.strongLine
        x: Math.min(0, caret.editor.width - caret.x - width) // in sight at the right edge too
    }
}
