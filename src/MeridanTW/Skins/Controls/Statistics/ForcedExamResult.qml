import QtQuick
import Varn.Components
import App.Labels
import App.Statistics

/// How an exam ended that the school demanded.
Column {
    id: exam
    property alias motivation: motivation
    property alias points: points.figure
    property alias pointsCaption: points.caption
    property alias questions: questions.figure
    property alias questionsCaption: questions.caption
    property alias result: result
    property alias smiley: smiley
    required property TheoryStatistic statistic

    spacing: Guide.space1

    component Figure: Item {
        property alias caption: caption
        property alias figure: figure

        implicitHeight: figure.height
        width: parent ? parent.width : 0

        ShrinkingLabel {
            id: caption
            anchors.baseline: figure.baseline
            anchors.left: parent.left
            anchors.right: figure.left
            anchors.rightMargin: Guide.space2
            color: Theme.color.tileFontColor
            font.pixelSize: Guide.labelText
            maxDisplayedLines: 1
        }
        Label {
            id: figure
            anchors.right: parent.right
            color: Theme.color.themeFontColor
            font.bold: true
        }
    }

    Item {
        height: Math.max(smiley.height, plate.height + motivation.height)
        width: parent.width

        SWFSymbol {
            id: smiley
            anchors.left: parent.left
            anchors.verticalCenter: parent.verticalCenter
            height: Guide.iconPlate
        }
        Rectangle {
            id: plate
            anchors.left: smiley.right
            anchors.leftMargin: Guide.space3
            anchors.right: parent.right
            anchors.top: parent.top
            color: exam.statistic.lblForcedExamResultColor
            height: Guide.phone ? 34 : 22
            radius: Guide.markCorner

            ShrinkingLabel {
                id: result
                readonly property bool isPassed: Qt.colorEqual(plate.color, Theme.color.feedbackCorrectFontColor)

                anchors.fill: parent
                anchors.leftMargin: Guide.space2
                anchors.rightMargin: Guide.space2
                color: isPassed ? Theme.color.tileDarkFontColor : Theme.color.feedbackAlternateFontColor
                font.bold: true
                font.pixelSize: Guide.labelText
                maxDisplayedLines: 1
            }
        }
        ShrinkingLabel {
            id: motivation
            anchors.left: plate.left
            anchors.right: parent.right
            anchors.top: plate.bottom
            font.pixelSize: Guide.captionText
            maxDisplayedLines: 2
        }
    }
    Figure { id: points }
    Figure { id: questions }
}
