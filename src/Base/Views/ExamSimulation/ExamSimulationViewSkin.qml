import QtQuick
import Varn.Components
import App.Buttons
import App.Exam

/// The question of an exam of the base edition on tablets, with its commands in words.
ExamTabletScreen {
    id: skin
    property alias btnLanguage: language
    property alias btnReference: reference
    property alias cntRemainingTasks: remaining
    property alias lblRemainingTasks: remaining.label

    answersBottom: commandRow.y - Guide.targetGap
    btnFinish.skinClass: "ExamControls/CommandFinishButtonSkin"
    btnMark.label: Texts.get("Exam.SymbolMarkQuestion")
    btnMark.skinClass: "ExamControls/CommandMarkButtonSkin"
    btnNext.label: Texts.get("Command.Next")
    btnNext.skinClass: "ExamControls/CommandNextButtonSkin"
    btnPrev.shown: false
    btnStartVideo.skinClass: "VideoCommandSkin"
    card.anchors.bottomMargin: Guide.menuBarHeight + index.height + 2 * Guide.targetGap
    feedbackInfo: Component {
        BlackInfoButton { accessibleName: Texts.get("MessageBox.Information") }
    }
    hasHints: true
    judgedWidth: 82
    // Below three lines of the question
    keyPlate.anchors.bottomMargin: Guide.commandHeight + Guide.targetGap
    keyPlate.height: 194
    lblFeedbackNumericAnswer1.skinClass: "ExamControls/FeedbackTextInputSkin"
    lblFeedbackNumericAnswer2.skinClass: "ExamControls/FeedbackTextInputSkin"
    lblNumericAnswerHeader.anchors.leftMargin: on.feedbackStates ? 78 : 0
    mcAnswer1.skinClass: "ExamControls/MultipleChoiceAnswerSkin"
    mcAnswer2.skinClass: "ExamControls/MultipleChoiceAnswerSkin"
    mcAnswer3.skinClass: "ExamControls/MultipleChoiceAnswerSkin"
    numbers.questions: null
    numbers.shown: false
    resultPanel.anchors.leftMargin: reference.shown ? reference.width + Guide.space2 : 0
    tiNumericAnswer1.skinClass: "NumberInputSkin"
    tiNumericAnswer2.skinClass: "NumberInputSkin"
    tools.skinClass: "ExamControls/ExamSimulationToolBarSkin"

    InfoBar {
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
    }
    TouchButton {
        id: reference
        anchors.bottom: parent?.bottom
        anchors.left: parent?.left
        label: Texts.get("Exam.ReferenceVehicle")
        parent: skin.commandStart
        shown: !skin.on.answeredStates
        skinClass: "CommandSkin"
    }
    IndexBar {
        id: index
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.menuBarHeight + Guide.targetGap
        anchors.left: parent.left
        anchors.leftMargin: Guide.margin
        anchors.right: parent.right
        anchors.rightMargin: Guide.margin
        questions: skin.hostComponent.questions
    }
    RemainingTasks {
        id: remaining
        anchors.right: index.right
        anchors.top: index.top
    }
    CustomIconButton {
        id: language
        anchors.left: parent?.left
        anchors.leftMargin: Guide.space1
        anchors.verticalCenter: parent?.verticalCenter
        height: Guide.target
        hideBorder: true
        iconColor: Theme.color.themeFill
        iconSource: "roruLanguage"
        parent: skin.bar
    }
}
