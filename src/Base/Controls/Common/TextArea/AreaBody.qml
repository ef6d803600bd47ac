import QtQuick
import Varn.Components
import App.Scrollers
import App.TextInputs

/// The body of the multi-line inputs: a frame of two lines around a text that scrolls with its caret.
InputFrame {
    id: body
    required property TextArea input
    property real padding: Guide.space3
    property alias promptDisplay: prompt
    property alias scroller: scrollingArea
    property alias textDisplay: editor

    implicitHeight: 3 * Guide.buttonHeight
    implicitWidth: 320

    // A text that is finished is read from its beginning.
    Connections {
        function onEditableChanged() {
            if (!body.input.editable)
                editor.cursorPosition = 0
        }
        target: body.input
    }
    Scroller {
        id: scrollingArea
        anchors.fill: parent
        anchors.margins: body.padding

        function showCaret() {
            const caret = editor.cursorRectangle
            contentY = Math.max(0, Math.min(caret.y, Math.max(contentY, caret.y + caret.height - height)))
        }

        onHeightChanged: showCaret()

        EditableText {
            id: editor
            height: Math.max(implicitHeight, scrollingArea.height) // a press below the text reaches it too
            input: body.input
            onCursorRectangleChanged: scrollingArea.showCaret()
        }
    }
    PromptLabel {
        id: prompt
        anchors.fill: scrollingArea
        verticalAlignment: Text.AlignTop
        visible: body.input.skin?.on.promptStates ?? false
        wrapMode: Text.Wrap
    }
}
