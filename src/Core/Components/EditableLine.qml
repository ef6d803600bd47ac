import QtQuick
import Varn.Components

/// The text part of a single-line input, in the middle of its height.
TextInput {
    id: line
    required property TextField input
    readonly property real lineHeight: metrics.height
    readonly property bool truncated: contentWidth > width

    activeFocusOnPress: input.deviceKeyboard
    clip: true
    color: Theme.color.tileDarkFontColor
    cursorDelegate: Caret {}
    echoMode: input.displayAsPassword ? TextInput.Password : TextInput.Normal
    focus: true
    font.family: Texts.fontFamily
    font.pixelSize: Guide.bodyText
    horizontalAlignment: TextInput.AlignLeft // where a line starts, also for words of another script
    inputMethodHints: input.inputMethodHints
    readOnly: !input.editable
    selectByMouse: input.selectable
    selectionColor: Theme.color.themeFill
    topPadding: (height - lineHeight) / 2 // AlignVCenter would lift the letters of taller scripts
    validator: input.inputMethodHints & (Qt.ImhDigitsOnly | Qt.ImhFormattedNumbersOnly) ? number : null

    onEffectiveHorizontalAlignmentChanged: {
        // Qt does not lay the text out anew when only the reading direction changes.
        wrapMode = TextInput.Wrap
        wrapMode = TextInput.NoWrap
    }

    FontMetrics {
        id: metrics
        font: line.font
    }
    NumberValidator {
        id: number
        isWhole: line.input.inputMethodHints & Qt.ImhDigitsOnly
    }
}
