import App.Buttons
import App.Exam

/// The result of an exam on phones.
ExamResultScreen {
    id: skin
    property alias btnShowQuestions: review
    property alias lblOverview: skin.firstCaption
    property alias lblPoints: skin.lastCaption

    skinStates: "finished intermediate"

    ContinueDefaultButton {
        id: review
        anchors.fill: skin.reviewPlace
    }
}
