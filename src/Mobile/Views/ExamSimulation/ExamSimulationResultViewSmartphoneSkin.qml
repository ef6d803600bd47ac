import App.Buttons
import App.Exam

/// The result of an exam on phones: one way on at a time.
ExamResultReport {
    id: skin
    property alias btnShowQuestions: review

    skinStates: "finished intermediate"

    ContinueDefaultButton {
        id: review
        anchors.fill: skin.reviewPlace
        shown: !skin.on.intermediate
    }
}
