import QtQuick
import Varn.Components
import App.Buttons
import App.Labels
import App.PracticeStatus
import App.Statistics

/// The path with its new tick between the congratulation and the ways on.
Skin {
    id: skin
    property alias btnContinueGuidedLearnpath: next
    property alias btnFinishTrainMarkedQuestions: marked
    property GuidedStepFinishStatus hostComponent
    property alias lblFinishSubtitle: subtitle
    property alias lblFinishTitle: title

    implicitHeight: 446
    implicitWidth: 502

    ShrinkingLabel {
        id: title
        anchors.left: parent.left
        anchors.margins: Guide.cardPadding
        anchors.right: parent.right
        anchors.top: parent.top
        color: Theme.color.themeFontColor
        font.bold: true
        font.pixelSize: Guide.figureText
        height: 40
        maxDisplayedLines: 1
    }
    ShrinkingLabel {
        id: subtitle
        anchors.left: title.left
        anchors.right: title.right
        anchors.top: title.bottom
        height: 28
        maxDisplayedLines: 1
    }
    GuidedResultStatisticWithForecast {
        anchors.bottom: buttons.top
        anchors.bottomMargin: Guide.space3
        anchors.left: title.left
        anchors.right: title.right
        anchors.top: subtitle.bottom
        anchors.topMargin: Guide.space5 // the tick of a higher step stands above the staircase
        borderWeight: 0
    }
    Column {
        id: buttons
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.cardPadding
        anchors.left: title.left
        anchors.right: title.right
        spacing: Guide.space3

        ContinueDefaultButton {
            id: next
            height: Guide.buttonHeight
            width: parent.width
        }
        ContinueButton {
            id: marked
            height: Guide.buttonHeight
            width: parent.width
        }
    }
}
