import App.Buttons
import App.Exam

/// The result of an exam on phones.
ExamResultScreen {
    id: skin
    property alias btnShowQuestions: review

    skinStates: "finished intermediate"

    ContinueDefaultButton {
        id: review
        anchors.fill: skin.reviewPlace
    }
}
