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
    property real rowHeight: 38
    property alias rows: rows


    component Share: QuestionShare {
        height: skin.rowHeight
        underlined: Guide.phone
        width: parent?.width ?? 0
    }

    Card { anchors.fill: parent }
    BlockTitle {
        id: title
        title: Texts.get("LearningState.Questions")
        width: parent.width
    }
    InfoButton {
        id: info
        accessibleName: Texts.get("MessageBox.Information")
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

        Share {
            bar.correctPercentage: percentage
            count: skin.hostComponent.correctCount
            name: Texts.get("Result.Correct")
            percentage: skin.hostComponent.correctPercentage
            result: "correct"
        }
        Share {
            bar.wrongPercentage: percentage
            count: skin.hostComponent.wrongCount
            name: Texts.get("Result.Wrong")
            percentage: skin.hostComponent.wrongPercentage
            result: "wrong"
        }
        Share {
            bar.openPercentage: percentage
            count: skin.hostComponent.openAnsweredCount
            name: Texts.get("NVLearningState.UnreatedQuestionCount")
            percentage: skin.hostComponent.openAnsweredPercentage
            result: "open"
            visible: skin.hasOpenQuestions
        }
        Share {
            bar.unansweredPercentage: percentage
            count: skin.hostComponent.unansweredCount
            name: Texts.get("LearningState.Unanswered")
            percentage: skin.hostComponent.unansweredPercentage
            underlined: false
        }
    }
}
