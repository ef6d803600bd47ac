import QtQuick
import Varn.Components
import App.Design
import App.Statistics

/// The questions above the exams. What the rest of the questions is, the skins say.
Skin {
    id: skin
    default property alias content: sections.data
    property real countsGap: Guide.space3
    property real countSize: on.theoryAndExam ? Guide.captionText : Guide.bodyText
    property TheoryStatistic hostComponent

    property alias examPercentage: exams.bar
    property alias flashCardPercentage: questions.bar
    property alias iconRemainingExamCount: exams.restMark
    property alias lblCorrectCount: questions.correctCount
    property alias lblCorrectExamCount: exams.correctCount
    property alias lblExamSimulationCount: exams.figure
    property alias lblExamSimulations: exams.caption
    property alias lblQuestionCount: questions.figure
    property alias lblQuestions: questions.caption
    property alias lblRemainingExamCount: exams.restCount
    property alias lblWrongCount: questions.wrongCount
    property alias lblWrongExamCount: exams.wrongCount
    property alias rest: questions.rest
    property alias restCount: questions.restCount

    skinStates: "theory:theoryStates exam:examStates theoryAndExam:theoryStates,examStates forcedExam"
    implicitHeight: sections.height
    implicitWidth: Guide.phone ? 283 : 279

    Column {
        id: sections
        anchors.left: parent.left
        anchors.right: parent.right
        spacing: Guide.space2

        Item {
            height: skin.on.examStates ? exams.y + exams.height : questions.height
            visible: !skin.on.forcedExam
            width: parent.width

            CountedShares {
                id: questions
                countsGap: skin.countsGap
                countSize: skin.countSize
                isDense: skin.on.theoryAndExam
                showsBar: !isDense || !Guide.phone
                visible: skin.on.theoryStates
                width: parent.width
            }
            HDividingRule {
                anchors.bottom: exams.top
                anchors.bottomMargin: Guide.space1
                visible: skin.on.theoryAndExam
                width: parent.width
            }
            CountedShares {
                id: exams
                countsGap: skin.countsGap
                countSize: skin.countSize
                isDense: skin.on.theoryAndExam
                showsBar: skin.on.exam
                visible: skin.on.examStates
                width: parent.width
                y: skin.on.theoryAndExam ? (Guide.phone ? 72 : 78) : 0
            }
        }
    }
}
