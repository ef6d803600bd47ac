import QtQuick
import Varn.Components
import App.Design
import App.InfoPages
import App.Labels
import App.PracticeStatus
import App.Scrollers

/// The parts of the training, and below them the rules of the competition while there is one.
Skin {
    id: skin
    property alias btnStartEval1: topic1.startButton
    property alias btnStartEval2: topic2.startButton
    property alias btnStartEval3: topic3.startButton
    property alias grpEval1: topic1
    property alias grpEval2: topic2
    property alias grpEval3: topic3
    property EvalStatus hostComponent
    property alias lblSubtitle: subtitle
    property alias lblTitle: title
    property alias lblTopicTitle1: topic1.titleDisplay
    property alias lblTopicTitle2: topic2.titleDisplay
    property alias lblTopicTitle3: topic3.titleDisplay

    implicitHeight: 482
    implicitWidth: 960

    Scroller {
        anchors.fill: parent

        Column {
            bottomPadding: Guide.cardPadding
            leftPadding: Guide.cardPadding
            spacing: Guide.space3

            readonly property real room: width - 2 * Guide.cardPadding

            ShrinkingLabel {
                id: title
                color: Theme.color.tileHeaderFontColor
                font.bold: true
                font.pixelSize: Guide.titleText
                maxDisplayedLines: 1
                width: parent.room
            }
            ShrinkingLabel {
                id: subtitle
                color: Theme.color.tileFontColor
                maxDisplayedLines: 2
                width: parent.room
            }
            EvalTopic { id: topic1; width: parent.room }
            EvalTopic { id: topic2; width: parent.room }
            EvalTopic { id: topic3; width: parent.room }
            PatternDivider {
                visible: competitionInfoPage.shown
                width: parent.room
            }
            InfoPageWithoutHeader {
                id: competitionInfoPage
                infoPageKey: skin.hostComponent.hasCompetition ? "Tarnwick.Competition.Info" : ""
                shown: skin.hostComponent.hasCompetition
                unauthorized: true
                width: parent.room
            }
        }
    }
}
