import App.Buttons
import App.Exam

/// The result of an exam on phones.
ExamResultScreen {
    id: skin
    property alias btnContinue: next
    property alias btnShowQuestions: review
    property alias lblOverview: skin.firstCaption
    property alias lblPoints: skin.lastCaption

    skinStates: "finished intermediate"

    ContinueDefaultButton {
        id: next
        anchors.fill: skin.nextPlace
        shown: skin.on.intermediate
    }
    // Coloured where it is the only way on
    ContinueDefaultButton {
        id: review
        anchors.fill: skin.reviewPlace
        skinClass: skin.on.intermediate ? "ContinueButtonSkin" : ""
    }
}
