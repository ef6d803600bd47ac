import QtQuick
import Varn.Components
import App.Design
import App.Statistics

/// The theory statistic of professional drivers: their open answers are neither right nor wrong, and some of their
/// exams wait for a rating.
Skin {
    id: skin
    property TheoryStatistic hostComponent

    property alias examPercentage: exams.bar
    property alias flashCardPercentage: questions.bar
    property alias iconRemainingExamCount: exams.restMark
    property alias lblCorrectCount: questions.correctCount
    property alias lblCorrectExamCount: exams.correctCount
    property alias lblExamSimulationCount: exams.figure
    property alias lblExamSimulations: exams.caption
    property alias lblOpenAnsweredCount: questions.restCount
    property alias lblQuestionCount: questions.figure
    property alias lblQuestions: questions.caption
    property alias lblRemainingExamCount: exams.restCount
    property alias lblWrongCount: questions.wrongCount
    property alias lblWrongExamCount: exams.wrongCount

    skinStates: "theory:theoryStates exam:examStates theoryAndExam:theoryStates,examStates forcedExam"
    implicitHeight: box.height
    implicitWidth: Guide.phone ? 556 : 656

    QuietBox {
        id: box
        height: sections.height + (Guide.phone ? 2 : 1) * Guide.space2
        width: parent.width
    }
    Column {
        id: sections
        anchors.left: parent.left
        anchors.margins: Guide.space3
        anchors.right: parent.right
        anchors.verticalCenter: box.verticalCenter

        SharesRow {
            id: questions
            visible: skin.on.theoryStates
            width: parent.width
        }
        HDividingRule {
            visible: skin.on.theoryAndExam
            width: parent.width
        }
        SharesRow {
            id: exams
            showsBar: skin.on.exam
            visible: skin.on.examStates
            width: parent.width
        }
    }
}
