import QtQuick
import Varn.Components
import App.Design
import App.Exam
import App.Labels

/// A row of the exam result: the share of right answers, the figures below the captions of the screen, and at the
/// end whether the class is passed. The basic knowledge has no verdict.
Skin {
    id: skin
    property ExamSimulationClassResult hostComponent
    property alias lblCorrect: correct
    property alias lblPercentage: percentage
    property alias lblPoints: points
    property alias lblQuestionCount: questionCount
    property alias lblResult: result
    property alias lblWrong: wrong

    implicitHeight: Guide.phone ? 76 : 64
    implicitWidth: Guide.phone ? 960 : 1024

    component Figure: ShrinkingLabel {
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.tileDarkFontColor
        horizontalAlignment: Text.AlignRight
        maxDisplayedLines: 1
    }

    ResultColumns {
        id: columns
        anchors.fill: parent

        Figure {
            id: percentage
            font.bold: true
            horizontalAlignment: Text.AlignLeft
            width: columns.titleWidth
        }
        Figure {
            id: questionCount
            width: columns.countWidth
        }
        Figure {
            id: correct
            width: columns.figureWidth
        }
        Figure {
            id: wrong
            width: columns.figureWidth
        }
        Figure {
            id: points
            width: columns.pointsWidth
        }
    }
    ResultPanel {
        id: result
        property string text

        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        anchors.verticalCenter: parent.verticalCenter
        height: Guide.phone ? 60 : 44
        isCorrect: skin.on.passed
        title: text
        visible: !skin.on.basicKnowledge
        width: columns.verdictWidth
    }
    Rectangle {
        anchors.bottom: parent.bottom
        color: Theme.color.buttonBorderFill
        height: Guide.line
        width: parent.width
    }
}
