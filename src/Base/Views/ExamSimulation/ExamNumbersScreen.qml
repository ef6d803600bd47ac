import Varn.Components
import App.Exam

/// The question of an exam on tablets, between the header of the exam and the numbers of its questions.
ExamTabletScreen {
    card.anchors.bottomMargin: Guide.menuBarHeight + numbers.height + Guide.space3
    numbers.anchors.bottomMargin: Guide.menuBarHeight
    numbers.anchors.leftMargin: Guide.margin
    numbers.anchors.rightMargin: Guide.margin

    ExamSimulationHeaderBar {
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
    }
}
