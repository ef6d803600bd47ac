import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.PracticeStatus

/// What went wrong in a step and what went right, and a button for the marked questions.
Skin {
    id: skin
    property alias btnTrainMarkedQuestions: marked
    property alias btnTrainWrongQuestions: wrongAnsweredArea.button
    property alias correctAnsweredDisplay: correctAnsweredArea.bar
    property alias dottedDivider: divider
    property GuidedStepStatus hostComponent
    property alias lblCorrectAnsweredCount: correctAnsweredArea.count
    property alias lblCorrectAnsweredPercentage: correctAnsweredArea.percentage
    property alias lblWrongAnsweredCount: wrongAnsweredArea.count
    property alias lblWrongAnsweredPercentage: wrongAnsweredArea.percentage
    required property Item titleRow
    property alias wrongAnsweredDisplay: wrongAnsweredArea.bar

    Grid {
        id: boxes
        readonly property real boxWidth: Guide.phone ? (width - spacing) / 2 : width

        anchors.bottom: marked.shown ? divider.top : parent.bottom
        anchors.bottomMargin: marked.shown ? Guide.space2 : Guide.cardPadding
        anchors.left: parent.left
        anchors.margins: Guide.cardPadding
        anchors.right: parent.right
        anchors.top: skin.titleRow.bottom
        anchors.topMargin: 0
        columns: Guide.phone ? 2 : 1
        spacing: Guide.space3

        QuestionBox {
            id: wrongAnsweredArea
            height: Guide.phone ? boxes.height : (boxes.height - boxes.spacing) * 0.6
            result: "wrong"
            width: boxes.boxWidth
        }
        QuestionBox {
            id: correctAnsweredArea
            button.shown: false
            height: Guide.phone ? boxes.height : boxes.height - boxes.spacing - wrongAnsweredArea.height
            result: "correct"
            width: boxes.boxWidth
        }
    }
    HDividingDottedRule {
        id: divider
        anchors.bottom: marked.top
        anchors.bottomMargin: Guide.space2
        anchors.left: boxes.left
        anchors.right: boxes.right
        fill: Theme.color.buttonBorderFill
    }
    ContinueButton {
        id: marked
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.cardPadding
        anchors.left: boxes.left
        anchors.right: boxes.right
        height: Guide.phone ? Guide.commandHeight : Guide.buttonHeight
    }
}
