import QtQuick
import Varn.Components

/// The text part of a single-line input.
TextInput {
    id: line
    required property TextField input

    activeFocusOnPress: input.deviceKeyboard
    clip: true
    color: Theme.color.tileDarkFontColor
    cursorDelegate: Caret {}
    echoMode: input.displayAsPassword ? TextInput.Password : TextInput.Normal
    focus: true
    font.family: "Noto Sans"
    font.pixelSize: Guide.bodyText
    horizontalAlignment: TextInput.AlignLeft // where a line starts, also for words of another script
    inputMethodHints: input.inputMethodHints
    readOnly: !input.editable
    selectByMouse: input.selectable
    selectionColor: Theme.color.themeFill
    verticalAlignment: TextInput.AlignVCenter

    onEffectiveHorizontalAlignmentChanged: {
        // Qt does not lay the text out anew when only the reading direction changes.
        wrapMode = TextInput.Wrap
        wrapMode = TextInput.NoWrap
    }
}
