import QtQuick
import Varn.Components
import App.Design
import App.Statistics

/// The questions above the exams. Editions add what they show besides.
Skin {
    id: skin
    default property alias content: sections.data
    property TheoryStatistic hostComponent

    property alias examPercentage: exams.bar
    property alias flashCardPercentage: questions.bar
    property alias iconRemainingExamCount: exams.restMark
    property alias lblCorrectCount: questions.correctCount
    property alias lblCorrectExamCount: exams.correctCount
    property alias lblExamSimulationCount: exams.figure
    property alias lblExamSimulations: exams.caption
    property alias lblNotAnsweredCount: questions.restCount
    property alias lblQuestionCount: questions.figure
    property alias lblQuestions: questions.caption
    property alias lblRemainingExamCount: exams.restCount
    property alias lblWrongCount: questions.wrongCount
    property alias lblWrongExamCount: exams.wrongCount

    skinStates: "theory:theoryStates exam:examStates theoryAndExam:theoryStates,examStates forcedExam"
    implicitHeight: sections.height
    implicitWidth: Guide.phone ? 283 : 279

    Column {
        id: sections
        anchors.left: parent.left
        anchors.right: parent.right
        spacing: Guide.space2

        CountedShares {
            id: questions
            visible: skin.on.theoryStates
            width: parent.width
        }
        HDividingRule {
            visible: skin.on.theoryAndExam
            width: parent.width
        }
        CountedShares {
            id: exams
            showsBar: skin.on.exam
            visible: skin.on.examStates
            width: parent.width
        }
    }
}
