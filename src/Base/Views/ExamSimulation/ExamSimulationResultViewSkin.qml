import Varn.Components
import App.Buttons
import App.Exam

/// The result of an exam on tablets, with a picture above the buttons where the classes leave it room.
ExamResultReport {
    id: skin
    property alias btnShowQuestions: review
    property alias decoRightImage: picture

    skinStates: "intermediate finished"

    FailsafeImage {
        id: picture
        anchors.bottom: parent.bottom
        anchors.bottomMargin: skin.on.intermediate ? 153 : 86
        anchors.left: skin.reviewPlace.left
        anchors.right: skin.reviewPlace.right
        height: Math.min(120, parent.height - anchors.bottomMargin - skin.resultsBottom - Guide.space2)
        visible: height >= 60
    }
    ContinueButton {
        id: review
        anchors.fill: skin.reviewPlace
    }
}
