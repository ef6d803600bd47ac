import QtQuick
import Varn.Components
import App.Buttons
import App.Keyboards
import App.Practice
import App.QuestionBars

/// The question on a card, with the numbers of all questions below it.
QuestionScreen {
    id: skin
    property alias btnOpenQuestionKeyboard: keyboardButton
    property alias keyPlate: keyPlate
    property alias keys: keys
    property alias numbers: numbers
    property alias tools: tools
    readonly property CommandButton btnRepeatVideo: repeatCommand
    /// The keys for open answers take the lower 240 units of the window. The commands stay above them.
    property bool isKeyboardOpen: false
    readonly property real keysCover: isKeyboardOpen && on.Open ? 240 + Guide.space2 - roomBelow - height + column.y + column.height : 0
    /// Between the screen and the lower edge of the window.
    property real roomBelow: Guide.menuBarHeight

    answersTop: 127
    card.anchors.bottomMargin: numbers.height + Guide.space3
    card.anchors.topMargin: Guide.space3
    commandRow.anchors.bottomMargin: keysCover
    implicitHeight: 486
    implicitWidth: 1024
    keyboardWidth: keyPlate.width + Guide.space3
    resultPanel.anchors.bottom: column.bottom
    resultPanel.anchors.left: column.left
    resultPanel.anchors.right: column.right
    resultPanel.anchors.rightMargin: commandRow.width + Guide.space3

    QuestionToolBar {
        id: tools
        anchors.bottom: skin.column.bottom
        anchors.left: skin.variationOverlay.left
        anchors.right: skin.variationOverlay.right
        height: 70
        questions: skin.hostComponent.questions
    }
    IconButton {
        id: keyboardButton
        accessibleName: Texts.get("Access.Keyboard")
        anchors.bottom: skin.column.bottom
        anchors.bottomMargin: skin.keysCover
        anchors.left: skin.column.left
        iconSource: "iconKeyboard"
        visible: skin.on.Open
    }
    KeyboardPlate {
        id: keyPlate
        anchors.bottom: skin.column.bottom
        anchors.bottomMargin: Guide.commandHeight + Guide.space3
        anchors.right: skin.column.right
        height: 212
        visible: skin.on.keyboardStates
        width: 264

        QuestionKeyboard {
            id: keys
            anchors.fill: parent
            anchors.margins: 9
            tabOrder: [skin.tiNumericAnswer1, skin.tiNumericAnswer2]
        }
    }
    QuestionIndexBar {
        id: numbers
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        height: 48
        questions: skin.hostComponent.questions
    }
}
