import Varn.Components
import App.Buttons
import App.Exam

/// The result of an exam on tablets, with a picture above the buttons where the classes leave it room.
ExamResultReport {
    id: skin
    property alias btnContinue: next
    property alias btnShowQuestions: review
    property alias decoRightImage: picture

    skinStates: "intermediate finished"

    FailsafeImage {
        id: picture
        anchors.bottom: parent.bottom
        anchors.bottomMargin: skin.on.intermediate ? 153 : 86
        anchors.left: skin.reviewPlace.left
        anchors.right: skin.reviewPlace.right
        crop: true
        height: Math.min(120, parent.height - anchors.bottomMargin - skin.resultsBottom - Guide.space2)
        radius: Guide.controlCorner
        visible: height >= 96 // lower, it would cut off its sheet
    }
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
