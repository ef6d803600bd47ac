import App.Buttons
import App.Exam

/// The result of an exam on phones: one way on at a time.
ExamResultReport {
    id: skin
    property alias btnContinue: next
    property alias btnShowQuestions: review

    skinStates: "finished intermediate"

    HeaderButton {
        id: next
        anchors.fill: skin.nextPlace
        shown: skin.on.intermediate
    }
    HeaderButton {
        id: review
        anchors.fill: skin.reviewPlace
        shown: !skin.on.intermediate
    }
}
