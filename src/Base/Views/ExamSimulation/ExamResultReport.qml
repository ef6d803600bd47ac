import QtQuick
import Varn.Components
import App.Exam
import App.Labels

/// Outside this edition the classes have bars, which a legend explains, and the questions of this part a sum.
ExamResultScreen {
    id: skin
    property alias lblClass: skin.firstCaption
    property alias lblErrorPoints: skin.lastCaption
    property alias lblExplanationCorrect: correct.labelDisplay
    property alias lblExplanationTitle: legendTitle
    property alias lblExplanationUnanswered: unanswered.labelDisplay
    property alias lblExplanationWrong: wrong.labelDisplay
    property alias lblOverview: skin.titleInfo
    property alias lblSummaryCorrect: correctSum.captionDisplay
    property alias lblSummaryCorrectValue: correctSum.valueDisplay
    property alias lblSummaryErrorPoints: pointSum.captionDisplay
    property alias lblSummaryErrorPointsValue: pointSum.valueDisplay
    property alias lblSummaryQuestionCount: questionSum.captionDisplay
    property alias lblSummaryQuestionCountValue: questionSum.valueDisplay
    property alias lblSummaryWrong: wrongSum.captionDisplay
    property alias lblSummaryWrongValue: wrongSum.valueDisplay

    component Note: ShrinkingLabel {
        color: Theme.color.tileFontColor
        font.pixelSize: Guide.captionText
        maxDisplayedLines: 1
    }
    component Sum: Column {
        property alias captionDisplay: caption
        property alias valueDisplay: value

        Note { id: caption }
        Label {
            id: value
            color: Theme.color.tileDarkFontColor
            font.bold: true
            font.pixelSize: Guide.labelText
            height: Math.round(1.36 * font.pixelSize) // also with words of a tall script
        }
    }
    component Meaning: Row {
        property alias color: swatch.color
        property alias labelDisplay: label

        spacing: Guide.space1

        Rectangle {
            id: swatch
            anchors.verticalCenter: parent.verticalCenter
            antialiasing: true
            border.color: Theme.color.toolButtonIconFill
            border.width: Guide.line
            height: width
            width: Guide.captionText
        }
        Note { id: label }
    }

    Row {
        anchors.left: parent?.left // else the column would keep it at its left edge
        parent: skin.notes
        spacing: Guide.space5

        Sum { id: questionSum }
        Sum { id: correctSum }
        Sum { id: wrongSum }
        Sum { id: pointSum }
    }
    Row {
        anchors.left: parent?.left // else the column would keep it at its left edge
        parent: skin.notes
        spacing: Guide.space3

        Note {
            id: legendTitle
            font.bold: true
        }
        Meaning {
            id: correct
            color: Theme.color.percentageCorrectIndicator
        }
        Meaning {
            id: wrong
            color: Theme.color.percentageWrongIndicator
        }
        Meaning {
            id: unanswered
            color: Theme.color.percentageGroove
        }
    }
}
