import QtQuick
import Varn.Components
import App.Buttons
import App.Exam
import App.Practice

/// The question of an exam on phones, below the header of the exam.
QuestionViewSmartphoneSkinMR {
    id: skin
    property alias btnCancel: cancel
    property alias btnFinish: finish
    readonly property Item lblVideoInfo: videoStarts

    card.anchors.topMargin: Guide.headerHeight
    implicitHeight: 640
    implicitWidth: 960
    lblPosition.visible: false
    // Closed, the numbers leave room for the way out.
    numbers.anchors.leftMargin: numbers.expanded ? 0 : 255 - padding
    resultPanel.anchors.topMargin: Guide.targetGap
    tools.anchors.topMargin: Guide.targetGap
    tools.height: 80
    tools.visible: skin.on.answeredStates

    ExamSimulationHeaderBar {
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
    }
    CustomIconButton {
        id: finish
        anchors.left: skin.variationOverlay.left
        anchors.right: skin.variationOverlay.right
        anchors.top: skin.variationOverlay.bottom
        anchors.topMargin: Guide.space3
        height: Guide.buttonHeight
        iconSource: "iconExamSimulation"
        skinClass: "ExamSimulationSubmitButtonSkinMR"
    }
    CustomIconButton {
        id: cancel
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.space3
        anchors.left: skin.variationOverlay.left
        height: 64
        iconColor: Theme.color.tileDarkFontColor
        iconSource: "iconWrong"
        label: Texts.get(skin.on.answeredStates ? "Command.Close" : "MessageBox.Cancel")
        width: 231
    }
}
