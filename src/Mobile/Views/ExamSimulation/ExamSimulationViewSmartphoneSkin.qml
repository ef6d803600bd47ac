import QtQuick
import Varn.Components
import App.Buttons
import App.Exam
import App.Practice

/// The question of an exam of the base edition on phones, with its commands as symbols.
QuestionPhoneScreen {
    id: skin
    property alias btnFinish: finish
    property alias btnLanguage: language
    property alias btnReference: reference
    property alias cntRemainingTasks: remaining
    property alias lblRemainingTasks: remaining.label
    readonly property Item lblVideoInfo: videoStarts

    btnMark.skinClass: "MobileExamControls/CommandMarkButtonSkin"
    btnNext.skinClass: "MobileExamControls/CommandNextButtonSkin"
    btnPrev.shown: false
    btnStartVideo.skinClass: "VideoCommandSkin"
    card.anchors.topMargin: Guide.headerHeight
    // The drawer reaches below the answers.
    controlsTop: Math.min(commandRow.y, classes.y - column.y + Guide.space1)
    hasHints: true
    implicitHeight: 640
    implicitWidth: 960
    lblPosition.visible: false
    mcAnswer1.skinClass: "MobileExamControls/MultipleChoiceAnswerSmartphoneSkin"
    mcAnswer2.skinClass: "MobileExamControls/MultipleChoiceAnswerSmartphoneSkin"
    mcAnswer3.skinClass: "MobileExamControls/MultipleChoiceAnswerSmartphoneSkin"
    numbers.questions: null
    numbers.shown: false
    resultPanel.anchors.topMargin: Guide.targetGap
    resultPanel.height: 64
    resultPanel.info: "" // one line has room
    tools.anchors.topMargin: Guide.targetGap
    tools.height: 60
    tools.visible: on.answeredStates

    InfoBar {
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
    }
    RemainingTasks {
        id: remaining
        anchors.left: skin.variationOverlay.left
        anchors.top: skin.variationOverlay.bottom
        anchors.topMargin: Guide.space3
    }
    Row {
        anchors.bottom: parent?.bottom
        anchors.right: skin.commandRow.left
        anchors.rightMargin: Guide.space3
        parent: skin.column
        spacing: Guide.space3

        IconButton {
            id: language
            accessibleName: label
            iconSource: "roruLanguage"
            skinClass: "LanguageSkin"
        }
        CommandButton {
            id: finish
            accessibleName: label
            iconSource: skin.on.answeredStates ? "iconWrong" : "iconExamSimulation"
            skinClass: "CommandIconSkin"
        }
        CommandButton {
            id: reference
            accessibleName: Texts.get("Exam.ReferenceVehicle")
            iconSource: "iconCar"
            shown: !skin.on.answeredStates
            skinClass: "CommandIconSkin"
        }
    }
    IndexBar {
        id: classes
        anchors.bottom: parent.bottom
        anchors.left: skin.variationOverlay.left
        anchors.right: skin.variationOverlay.right
        // A class with a marked question is wider, but the keys need the room.
        anchors.rightMargin: skin.isTyping ? 0 : -48
        questions: skin.hostComponent.questions
    }
}
