import Varn.Components
import App.Buttons
import App.Exam

/// The result of a professional driver's exam on phones: the ways on stand above each other, or side by side below
/// two columns of points.
DriverExamResult {
    id: skin
    property alias btnShowExam: review

    infoButton.shown: on.normal
    noticeTop: on.normal ? review.y : verdictTop
    noticeWidth: on.normal ? width - review.width - 2 * padding - Guide.space3 : columnWidth

    HeaderButton {
        id: review
        anchors.bottom: parent.bottom
        anchors.bottomMargin: skin.padding + (skin.on.normal ? height + Guide.space2 : 0)
        anchors.right: parent.right
        anchors.rightMargin: skin.padding + (skin.on.normalWithInstructor ? width + Guide.space3 : 0)
        height: skin.buttonHeight
        label: Texts.get("BGQExamStatistic.Review")
        width: 460
    }
}
