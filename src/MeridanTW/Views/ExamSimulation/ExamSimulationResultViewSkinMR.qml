import App.Buttons
import App.Exam

/// The result of an exam on tablets: to go on is the main action.
ExamResultScreen {
    id: skin
    property alias btnShowQuestions: review
    property alias lblOverview: skin.firstCaption
    property alias lblPoints: skin.lastCaption

    skinStates: "intermediate finished"

    ContinueButton {
        id: review
        anchors.fill: skin.reviewPlace
    }
}
