import QtQuick
import Varn.Components
import App.Design
import App.Labels
import App.PracticeStatus

/// What the school wants to know, above the parts of the training.
Skin {
    id: skin
    property alias btnStartEval1: grpTopic1.startButton
    property alias btnStartEval2: grpTopic2.startButton
    property alias btnStartEval3: grpTopic3.startButton
    property alias grpEval1: grpTopic1
    property alias grpEval2: grpTopic2
    property alias grpEval3: grpTopic3
    property EvalStatus hostComponent
    property alias lblSubtitle: subtitle
    property alias lblTitle: row.titleDisplay
    property alias lblTopic1: grpTopic1.kindDisplay
    property alias lblTopic2: grpTopic2.kindDisplay
    property alias lblTopic3: grpTopic3.kindDisplay
    property alias lblTopicTitle1: grpTopic1.titleDisplay
    property alias lblTopicTitle2: grpTopic2.titleDisplay
    property alias lblTopicTitle3: grpTopic3.titleDisplay

    implicitHeight: 446
    implicitWidth: 502

    TitleRow {
        id: row
        anchors.left: parent.left
        anchors.right: parent.right
        iconSource: "iconEval"
    }
    ShrinkingLabel {
        id: subtitle
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        anchors.top: row.bottom
        height: 48
        maxDisplayedLines: 2
    }
    Column {
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        anchors.top: subtitle.bottom
        anchors.topMargin: Guide.space4
        spacing: Guide.space3

        EvalTopic { id: grpTopic1; width: parent.width }
        EvalTopic { id: grpTopic2; width: parent.width }
        EvalTopic { id: grpTopic3; width: parent.width }
    }
}
