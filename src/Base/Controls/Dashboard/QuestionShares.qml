import QtQuick
import Varn.Components
import App.Buttons
import App.Dashboard
import App.Design

/// The state of the questions in a card: a row for each kind of answers.
Skin {
    id: skin
    property alias btnInfo: info
    /// Open questions have a row of their own.
    property bool hasOpenQuestions: false
    property QuestionState hostComponent
    property alias iconSource: title.iconSource
    property real rowHeight: 32
    property alias rows: rows


    Card { anchors.fill: parent }
    BlockTitle {
        id: title
        title: Texts.get("LearningState.Questions")
        width: parent.width
    }
    InfoButton {
        id: info
        accessibleName: Texts.get("MessageBox.Information") + ", " + title.title
        anchors.right: parent.right
        anchors.rightMargin: Guide.space2
    }
    Column {
        id: rows
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        anchors.top: title.bottom

        QuestionShare {
            bar.correctPercentage: percentage
            count: skin.hostComponent.correctCount
            height: skin.rowHeight
            name: Texts.get("Result.Correct")
            percentage: skin.hostComponent.correctPercentage
            result: "correct"
            underlined: Guide.phone
            width: rows.width
        }
        QuestionShare {
            bar.wrongPercentage: percentage
            count: skin.hostComponent.wrongCount
            height: skin.rowHeight
            name: Texts.get("Result.Wrong")
            percentage: skin.hostComponent.wrongPercentage
            result: "wrong"
            underlined: Guide.phone
            width: rows.width
        }
        QuestionShare {
            bar.openPercentage: percentage
            count: skin.hostComponent.openAnsweredCount
            height: skin.rowHeight
            name: Texts.get("NVLearningState.UnreatedQuestionCount")
            percentage: skin.hostComponent.openAnsweredPercentage
            result: "open"
            underlined: Guide.phone
            visible: skin.hasOpenQuestions
            width: rows.width
        }
        QuestionShare {
            bar.unansweredPercentage: percentage
            count: skin.hostComponent.unansweredCount
            height: skin.rowHeight
            name: Texts.get("LearningState.Unanswered")
            percentage: skin.hostComponent.unansweredPercentage
            width: rows.width
        }
    }
}
