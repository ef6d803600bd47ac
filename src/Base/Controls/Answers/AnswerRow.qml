import QtQuick
import Varn.Components
import App.Buttons
import App.Labels

/// The look of an answer: the box shows what the student chose, the disc at the end what is true.
Item {
    id: row
    property alias labelDisplay: label
    required property MultipleChoiceAnswer answer
    /// Of the box, and of the frame of what can still be chosen.
    property color chosenFill: isLocked ? Theme.color.feedbackMCSelectFill : Theme.color.themeFill
    property bool down: false
    property bool over: false
    property real textHeight: label.implicitHeight

    readonly property bool isRight: answer.showFeedback && answer.correctAnswer
    readonly property bool isWrong: answer.showFeedback && answer.selected && !answer.correctAnswer
    readonly property bool isMissed: isRight && !answer.selected
    /// Nobody can change the choice any more.
    readonly property bool isLocked: answer.showFeedback || !answer.enabled
    readonly property color borderColor: isWrong ? Theme.color.feedbackWrongFill
                                       : isRight ? Theme.color.feedbackCorrectBorderFill
                                       : !isLocked && (answer.selected || down || over)
                                         ? chosenFill : Theme.color.buttonBorderFill
    readonly property color fill: isWrong ? tint(Theme.color.feedbackWrongFill)
                                : isRight ? tint(Theme.color.feedbackCorrectFill)
                                : !answer.enabled && !answer.showFeedback ? Theme.color.questionBackgroundFill
                                : down && !isLocked ? Theme.color.questionMCBackgroundFill_Down
                                : Theme.color.questionHeaderBackgroundFill
    readonly property real padding: Guide.phone ? Guide.space4 : Guide.space3
    /// Above and below the text.
    readonly property real margin: answer.compact ? Guide.space1 : Guide.space3

    function tint(color: color): color {
        return Qt.tint(Theme.color.questionHeaderBackgroundFill, Qt.alpha(color, 0.1))
    }

    anchors.fill: parent
    implicitHeight: Math.max(answer.compact ? Guide.target : Guide.answerHeight, textHeight + 2 * margin)
    implicitWidth: box.width + label.implicitWidth + 3 * padding

    Rectangle {
        id: ground
        anchors.fill: parent
        border.color: row.borderColor
        border.width: row.isMissed ? 0
                    : row.isRight || row.isWrong || (row.answer.selected && !row.isLocked) ? Guide.strongLine
                                                                                          : Guide.line
        color: row.fill
        radius: Guide.controlCorner
    }
    // Only a painted rectangle has a dashed border, and it takes longer than all else here.
    Loader {
        active: row.isMissed
        anchors.fill: parent
        sourceComponent: FillRectangle {
            borderFill: Theme.color.feedbackCorrectBorderFill
            borderWidth: Guide.strongLine
            dashed: true
            fill: "transparent"
            radius: Guide.controlCorner
        }
    }
    TickBox {
        id: box
        anchors.left: parent.left
        anchors.leftMargin: row.padding
        anchors.verticalCenter: parent.verticalCenter
        checked: row.answer.selected
        checkedFill: row.chosenFill
        round: row.answer.singleChoice
        uncheckedBorderFill: row.answer.showFeedback ? Theme.color.feedbackMCFill : Theme.color.toolButtonIconFill
    }
    AudioLabel {
        id: label
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.space1
        anchors.left: box.right
        anchors.leftMargin: row.padding
        anchors.right: disc.visible ? disc.left : parent.right
        anchors.rightMargin: row.padding
        anchors.top: parent.top
        anchors.topMargin: Guide.space1
        audioEnabled: row.answer.audioEnabled
        color: Theme.color.questionFontColor
        font.pixelSize: row.answer.compact ? Guide.labelText : Guide.bodyText
        horizontalAlignment: Text.AlignLeft
    }
    Rectangle {
        id: disc
        anchors.right: parent.right
        anchors.rightMargin: row.padding
        anchors.verticalCenter: parent.verticalCenter
        color: row.isWrong ? Theme.color.feedbackWrongFill : Theme.color.feedbackCorrectFill
        height: Guide.mark
        radius: height / 2
        visible: row.isRight || row.isWrong
        width: height

        SWFSymbol {
            id: feedbackSelectMask
            anchors.centerIn: parent
            fill: row.isWrong ? Theme.color.themeIconFill : Theme.color.questionFontColor
            height: Guide.markIcon
            source: row.isWrong ? "iconWrong" : "iconCorrect"
        }
    }
}
