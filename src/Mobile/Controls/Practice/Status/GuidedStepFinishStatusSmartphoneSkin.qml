import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Labels
import App.PracticeStatus
import App.Statistics

/// The path beside the congratulation, and below them the ways on.
Skin {
    id: skin
    property alias btnContinueGuidedLearnpath: next
    property alias btnFinishTrainMarkedQuestions: marked
    property GuidedStepFinishStatus hostComponent
    property alias lblFinishSubtitle: subtitle
    property alias lblFinishTitle: title

    implicitHeight: 482
    implicitWidth: 960

    Item {
        id: texts
        anchors.bottom: divider.top
        anchors.left: parent.left
        anchors.leftMargin: Guide.space6
        anchors.top: parent.top
        width: 340

        ShrinkingLabel {
            id: title
            anchors.bottom: parent.verticalCenter
            anchors.left: parent.left
            anchors.right: parent.right
            color: Theme.color.themeFontColor
            font.bold: true
            font.pixelSize: Guide.figureText
            height: 56
            maxDisplayedLines: 1
        }
        ShrinkingLabel {
            id: subtitle
            anchors.left: parent.left
            anchors.right: parent.right
            anchors.top: title.bottom
            height: 80
            maxDisplayedLines: 2
            verticalAlignment: Text.AlignTop
        }
    }
    GuidedResultStatisticWithForecast {
        anchors.bottom: divider.top
        anchors.bottomMargin: Guide.space4
        anchors.left: texts.right
        anchors.leftMargin: Guide.space6
        anchors.right: parent.right
        anchors.rightMargin: Guide.space7
        anchors.top: parent.top
        anchors.topMargin: 40 // the tick of a higher step stands above the staircase
        borderWeight: 0
    }
    HDividingRule {
        id: divider
        anchors.bottom: buttons.top
        anchors.bottomMargin: Guide.cardPadding
        anchors.left: parent.left
        anchors.right: parent.right
    }
    Row {
        id: buttons
        readonly property real buttonWidth: marked.shown ? (width - spacing) / 2 : width

        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.margins: Guide.cardPadding
        anchors.right: parent.right
        spacing: Guide.space3

        ContinueButton {
            id: marked
            height: Guide.commandHeight
            width: buttons.buttonWidth
        }
        ContinueDefaultButton {
            id: next
            height: Guide.commandHeight
            width: buttons.buttonWidth
        }
    }
}
