import QtQuick
import Varn.Components

/// The text part of a multi-line input.
TextEdit {
    id: editor
    required property TextArea input

    activeFocusOnPress: input.deviceKeyboard
    color: Theme.color.tileDarkFontColor
    cursorDelegate: Caret {}
    focus: true
    font.family: Texts.fontFamily
    font.pixelSize: Guide.bodyText
    horizontalAlignment: TextEdit.AlignLeft // where a line starts, also for words of another script
    inputMethodHints: input.inputMethodHints
    readOnly: !input.editable
    selectByKeyboard: input.selectable
    selectByMouse: input.selectable && input.selectsByDrag
    selectionColor: Theme.color.themeFill
    textFormat: TextEdit.PlainText
    wrapMode: TextEdit.Wrap
}
