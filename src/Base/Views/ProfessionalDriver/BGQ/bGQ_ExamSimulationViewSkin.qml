import QtQuick
import Varn.Components
import App.DriverExam
import App.Exam

/// The question of a professional driver's exam on tablets and desktops. Afterwards the student's answer to an open
/// question stands beside the model answer, above the points for it.
ExamNumbersScreen {
    id: skin
    readonly property string answerSkin: "bGQ_MultipleChoiceAnswerSkin"
    readonly property bool isCompared: on.openStates && on.answeredStates

    answersBottom: isCompared ? column.height : commandRow.y - Guide.space3
    // A review has nothing to hand in.
    btnFinish.anchors.rightMargin: on.answeredStates ? bar.width - btnFinish.width - Guide.space1 : Guide.margin
    btnFinish.hideBorder: on.answeredStates
    btnFinish.iconColor: Theme.color.themeFill
    btnFinish.iconSource: on.answeredStates ? "iconWrong" : "iconExamSimulation"
    btnFinish.skinClass: on.answeredStates ? "CustomIconButtonRUZSkin" : "ExamSimulationSubmitButtonSkinMR"
    // At the end of the title
    btnOpenQuestionKeyboard.anchors.bottomMargin: column.height - answersBottom + frameWidth + openAnswer.height
                                                  - openAnswer.titleHeight
    btnOpenQuestionKeyboard.anchors.leftMargin: column.width - btnOpenQuestionKeyboard.width
    btnOpenQuestionKeyboard.showBackground: false
    hasHints: true
    // Most questions have no picture, and long answers.
    column.anchors.left: variationOverlay.shown ? variationOverlay.right : card.left
    headBottom: on.Open && !isKeyboardOpen ? 75 : 0
    openAnswer.answerFooter: on.selfRatingStates ? rating.height + Guide.space3 : 0
    openAnswer.solutionFooter: Guide.commandHeight + Guide.space3
    openAnswer.task.skinClass: on.answeredStates ? "ExamTextAreaSkin" : ""
    openAnswer.titled: true
    scAnswer1.skinClass: answerSkin
    scAnswer2.skinClass: answerSkin
    scAnswer3.skinClass: answerSkin
    scAnswer4.skinClass: answerSkin
    scAnswer5.skinClass: answerSkin

    SelfAssessmentControl {
        id: rating
        anchors.bottom: skin.column.bottom
        anchors.left: skin.column.left
        shown: skin.on.selfRatingStates
        width: skin.openAnswer.columnWidth
    }
}
