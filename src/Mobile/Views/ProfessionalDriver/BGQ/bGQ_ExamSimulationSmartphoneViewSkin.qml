import QtQuick
import Varn.Components
import App.Buttons
import App.DriverExam
import App.Exam
import App.Practice

/// The question of a professional driver's exam on phones. Open answers take the whole width, below a small picture;
/// afterwards they stand beside the model answer, above the points for them.
QuestionPhoneScreen {
    id: skin
    readonly property string answerSkin: "bGQ_MultipleChoiceAnswerSmartphoneSkin"
    property alias btnFinish: finish
    /// Where the device's keyboard begins. Without one it is the end of the screen.
    property real keyboardTop: Qt.inputMethod.visible ? findKeyboard(Qt.inputMethod.keyboardRectangle) : height
    /// The result of a choice stands below the place of the picture, also where there is none.
    readonly property bool hasPictureColumn: !on.openStates && (variationOverlay.shown || on.feedbackStates)
    readonly property bool isWriting: on.Open && txtTask.activeFocus && keyboardTop < height

    /// Not every device says where it is; then it takes the lower half.
    function findKeyboard(area) {
        const top = mapFromItem(null, 0, area.y).y
        return top > 0 && top < height ? top : height / 2
    }

    answersBottom: (isWriting ? keyboardTop - column.y : (rating.shown ? rating.y - column.y : commandRow.y))
                   - Guide.space3
    answersTop: on.scStates ? (on.feedbackStates ? 180 : 140) - column.y : 0
    btnNext.width: on.answeredStates ? 86 : 160
    btnPrev.shown: !on.answeredStates
    card.anchors.topMargin: Guide.headerHeight
    column.anchors.left: hasPictureColumn ? variationOverlay.right : card.left
    column.anchors.leftMargin: hasPictureColumn ? Guide.space5 : padding
    column.anchors.rightMargin: padding
    hasHints: true
    headBottom: on.openStates && !isWriting ? variationOverlay.height : 0
    implicitHeight: 640
    implicitWidth: 960
    lblMCAnswerHeader.font.pixelSize: 20
    lblMCAnswerHeader.text: Texts.get("Question.OwnAnswer")
    lblMCAnswerHeader.visible: on.scStates && on.feedbackStates
    lblPosition.visible: false
    // Closed, the numbers leave room for what stands beside them.
    numbers.anchors.left: card.left
    numbers.anchors.leftMargin: numbers.expanded ? padding : 255
    numbers.anchors.right: card.right
    numbers.anchors.rightMargin: numbers.expanded ? padding : on.answeredStates ? 288 : 536
    openAnswer.task.skinClass: on.answeredStates ? "ExamTextAreaSkin" : ""
    openAnswer.titled: !isWriting
    resultPanel.anchors.top: variationOverlay.bottom
    rtQuestion.anchors.leftMargin: on.openStates && variationOverlay.shown && variationOverlay.width > 0
                                   ? variationOverlay.width + Guide.space5 : 0
    scAnswer1.skinClass: answerSkin
    scAnswer2.skinClass: answerSkin
    scAnswer3.skinClass: answerSkin
    scAnswer4.skinClass: answerSkin
    scAnswer5.skinClass: answerSkin
    tools.anchors.bottom: card.bottom
    tools.anchors.bottomMargin: padding
    tools.anchors.left: card.left
    tools.anchors.leftMargin: padding
    tools.anchors.right: undefined
    tools.anchors.top: undefined
    tools.height: Guide.commandHeight
    tools.visible: on.answeredStates
    tools.width: 232
    // Beside an open question there is no room to say that it has no picture.
    variationOverlay.height: !on.openStates ? 309 : isWriting || !variationOverlay.enabled ? 0
                           : on.answeredStates ? 78 : 111
    variationOverlay.width: variationOverlay.height * 4 / 3

    ExamSimulationHeaderBar {
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
    }
    CustomIconButton {
        id: finish
        readonly property bool isClosing: skin.on.answeredStates
        accessibleName: label
        anchors.bottom: parent.bottom
        anchors.bottomMargin: skin.padding
        anchors.right: parent.right
        anchors.rightMargin: isClosing ? 200 : parent.width - width - skin.padding
        backgroundAlpha: isClosing ? 1 : 0
        buttonBorderColor: isClosing ? Theme.color.commandBorderFill : Theme.color.toolButtonIconFill
        buttonDropShadowFilter: "transparent"
        buttonFillColor: Theme.color.commandFill
        height: isClosing ? Guide.commandHeight : 64
        iconColor: Theme.color.tileDarkFontColor
        iconSource: isClosing ? "iconWrong" : "iconExamSimulation"
        showLabel: !isClosing
        width: isClosing ? height : 231
    }
    SelfAssessmentControl {
        id: rating
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.commandHeight + 2 * skin.padding
        anchors.left: parent.left
        anchors.leftMargin: skin.padding
        anchors.right: parent.right
        anchors.rightMargin: skin.padding
        shown: skin.on.selfRatingStates
    }
}
