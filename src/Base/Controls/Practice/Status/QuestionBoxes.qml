import QtQuick
import Varn.Components
import App.PracticeStatus

/// What the skins of the flash cards have in common: a title row, the filter, and the two boxes of questions.
Skin {
    id: skin
    property alias btnTrainCorrectQuestions: correctAnsweredArea.button
    property alias btnTrainWrongQuestions: wrongAnsweredArea.button
    property alias cntFilter: filter
    property alias correctAnsweredDisplay: correctAnsweredArea.bar
    property FlashCardStatus hostComponent
    property alias lblCorrectAnsweredCount: correctAnsweredArea.count
    property alias lblCorrectAnsweredPercentage: correctAnsweredArea.percentage
    property alias lblWrongAnsweredCount: wrongAnsweredArea.count
    property alias lblWrongAnsweredPercentage: wrongAnsweredArea.percentage
    required property Item titleRow
    property alias wrongAnsweredDisplay: wrongAnsweredArea.bar
    property alias wrongResult: wrongAnsweredArea.result

    Item {
        id: filter
        readonly property Item content: children[0] ?? null

        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        anchors.top: skin.titleRow.bottom
        height: content ? content.implicitHeight + Guide.space2 : 0

        Binding {
            property: "width"
            target: filter.content
            value: filter.width
            when: filter.content !== null
        }
    }
    Grid {
        id: boxes
        readonly property real boxHeight: Guide.phone ? height : (height - spacing) / 2
        readonly property real boxWidth: Guide.phone ? (width - spacing) / 2 : width

        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.cardPadding
        anchors.left: filter.left
        anchors.right: filter.right
        anchors.top: filter.bottom
        columns: Guide.phone ? 2 : 1
        spacing: Guide.space3

        QuestionBox {
            id: wrongAnsweredArea
            height: boxes.boxHeight
            result: "wrong"
            width: boxes.boxWidth
        }
        QuestionBox {
            id: correctAnsweredArea
            height: boxes.boxHeight
            result: "correct"
            width: boxes.boxWidth
        }
    }
}
