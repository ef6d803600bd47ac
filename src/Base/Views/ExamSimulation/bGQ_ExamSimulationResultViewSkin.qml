import QtQuick
import Varn.Components
import App.Buttons
import App.Exam

/// The result of a professional driver's exam on tablets, with a picture beside the points.
DriverExamResult {
    id: skin
    property alias btnShowExam: review
    property alias decoRightImage: picture

    pointsWidth: on.instructorStates ? width - 2 * padding - 336 : 536

    FailsafeImage {
        id: picture
        anchors.right: parent.right
        anchors.rightMargin: skin.padding
        crop: true
        height: skin.verdictTop + skin.verdictHeight - skin.pointsTop
        radius: Guide.controlCorner
        width: skin.width - 2 * skin.padding - skin.pointsWidth - Guide.space3
        y: skin.pointsTop
    }
    // Coloured where it is the only way on
    ContinueDefaultButton {
        id: review
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.cardPadding
        anchors.right: parent.right
        anchors.rightMargin: skin.isRatable ? skin.padding + 320 + 64 : skin.padding
        height: skin.buttonHeight
        label: Texts.get("BGQExamStatistic.Review")
        skinClass: skin.isRatable ? "ContinueButtonSkin" : ""
        width: skin.isRatable ? 272 : 320
    }
}
