import QtQuick
import Varn.Components
import App.TextInputs

/// The body of the forms' inputs: one thin line, whose colour tells of the focus and of errors.
Rectangle {
    id: field
    required property TextField input
    property alias promptDisplay: prompt
    property alias textDisplay: line
    /// The input has just got the focus: the empty field waits for the first key.
    property bool isFresh: false

    border.color: input.isError ? Theme.color.defaultTextInputErrorBorderColor
                : line.activeFocus ? Theme.color.defaultTextInputFocusedBorderColor
                                   : Theme.color.defaultTextInputBorderColor
    border.width: Guide.line
    implicitHeight: Guide.buttonHeight
    implicitWidth: 240
    radius: Guide.controlCorner

    EditableLine {
        id: line
        anchors.fill: parent
        anchors.leftMargin: Guide.space3 + field.input.symbolRoom
        anchors.rightMargin: Guide.space3 + field.input.endRoom
        input: field.input
        Keys.onReleased: event => {
            field.isFresh = false
            event.accepted = false
        }
        onActiveFocusChanged: field.isFresh = activeFocus
        onTextEdited: field.isFresh = false
    }
    PromptLabel {
        id: prompt
        anchors.baseline: line.baseline
        anchors.left: line.left
        anchors.right: line.right
        visible: line.length === 0 && line.preeditText === "" && !field.isFresh
    }
}
