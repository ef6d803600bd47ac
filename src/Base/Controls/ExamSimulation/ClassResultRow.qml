import QtQuick
import Varn.Components
import App.Design
import App.Exam
import App.Labels

/// A row of the exam result: how the class went, the figures below the captions of the screen, and at the
/// end whether the class is passed. The basic knowledge has no verdict.
Skin {
    id: skin
    property ExamSimulationClassResult hostComponent
    property alias lblCorrect: correct
    property alias lblQuestionCount: questionCount
    property alias lblResult: result
    property alias lblWrong: wrong

    /// What the first and the last column show differs.
    property alias firstFigure: first
    property alias lastFigure: last
    /// Below the first figure.
    property alias underline: underline.data

    implicitHeight: Guide.phone ? 76 : 64
    implicitWidth: Guide.phone ? 960 : 1024

    component Figure: ShrinkingLabel {
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.tileDarkFontColor
        horizontalAlignment: Texts.figureAlignment
        maxDisplayedLines: 1
    }

    ResultColumns {
        id: columns
        anchors.fill: parent

        Figure {
            id: first
            anchors.verticalCenterOffset: underline.visible ? -underline.height / 2 - 2 : 0
            font.bold: true
            horizontalAlignment: Text.AlignLeft
            // A long name may use what the count leaves of its column.
            width: columns.titleWidth + columns.countWidth - countPlace.width
        }
        Item {
            id: countPlace
            height: parent.height
            width: Texts.rightToLeft ? columns.countWidth : questionCount.width

            Figure {
                id: questionCount
                anchors.left: parent.left
                width: Math.min(implicitWidth, columns.countWidth)
            }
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
            id: last
            width: columns.pointsWidth
        }
    }
    Item {
        id: underline
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.top: parent.verticalCenter
        anchors.topMargin: Guide.space2
        height: Guide.phone ? 20 : 16
        visible: children.length > 0
        width: columns.titleWidth - Guide.space4
    }
    // Where the first column does not say what the row is about
    Figure {
        anchors.left: result.left
        anchors.leftMargin: Guide.space3
        font.bold: true
        horizontalAlignment: Text.AlignLeft
        text: Texts.get("RORU.BasicKnowledge")
        visible: skin.on.basicKnowledge && !underline.visible
        width: result.width - 2 * Guide.space3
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
        antialiasing: true
        color: Theme.color.buttonBorderFill
        height: Guide.line
        width: parent.width
    }
}
