import QtQuick
import Varn.Components
import App.Labels
import App.Statistics
import App.TextInputs

/// A number that the question asks for: its caption, the student's field, and once it is judged the right number
/// beside it.
Item {
    id: row
    property alias caption: caption
    property alias expected: expected
    property alias input: input
    property bool isJudged: false
    property bool isLocked: false
    readonly property bool isRight: input.text === expected.text
    /// How far the frame of the result reaches beyond the field.
    readonly property real frameWidth: 6
    /// Of the field with that frame.
    property real judgedWidth: (Guide.phone ? 130 : 137) + 2 * frameWidth

    implicitHeight: input.height + 2 * frameWidth

    AudioLabel {
        id: caption
        anchors.left: parent.left
        anchors.right: input.left
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.questionFontColor
        height: input.height
        maxDisplayedLines: 3
    }
    Rectangle {
        anchors.centerIn: input
        color: row.isRight ? Theme.color.feedbackCorrectFill : Theme.color.feedbackWrongFill
        height: input.height + 2 * row.frameWidth
        opacity: 0.16
        radius: Guide.controlCorner + row.frameWidth
        visible: row.isJudged
        width: input.width + 2 * row.frameWidth
    }
    QuestionTextInput {
        id: input
        accessibleName: caption.text
        anchors.left: parent.left
        anchors.leftMargin: Guide.phone ? 154 : 109
        anchors.verticalCenter: parent.verticalCenter
        answeredCorrect: row.isRight
        enabled: !row.isLocked
        showFeedback: row.isJudged
        width: row.judgedWidth - 2 * row.frameWidth
    }
    Rectangle {
        anchors.fill: input
        border.color: row.isRight ? Theme.color.feedbackCorrectBorderFill : Theme.color.feedbackWrongFill
        border.width: Guide.strongLine
        color: "transparent"
        radius: Guide.controlCorner
        visible: row.isJudged
    }
    ResultMark {
        id: mark
        anchors.left: input.right
        anchors.leftMargin: row.frameWidth + Guide.space1
        anchors.verticalCenter: parent.verticalCenter
        result: row.isRight ? "correct" : "wrong"
        spoken: ""
        visible: row.isJudged
    }
    FeedbackTextInput {
        id: expected
        accessibleName: Texts.get("Question.Solution")
        anchors.left: mark.right
        anchors.leftMargin: Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        shown: row.isJudged
        width: input.width
    }
    ResultMark {
        anchors.left: expected.right
        anchors.leftMargin: Guide.space1
        anchors.verticalCenter: parent.verticalCenter
        result: "correct"
        spoken: ""
        visible: row.isJudged
    }
}
