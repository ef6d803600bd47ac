import QtQuick
import Varn.Components
import App.Dashboard

/// The exams with the error points of each class.
ExamList {
    id: skin
    readonly property real markersWidth: 2 * Guide.markIcon + Guide.space3

    dataGroup.itemRenderer: "ExamStateItemRenderer"
    iconSource: Guide.phone ? "" : "dashboardExamSimulation"

    ExamColumn {
        cell: ExamDate {}
        startMargin: Guide.cardPadding
        title: Texts.get("MailBox.Date")
        width: skin.hostComponent.dateColumnWidth - skin.markersWidth
    }
    ExamColumn {
        cell: ExamCell {
            id: kinds

            Row {
                anchors.right: parent?.right
                anchors.rightMargin: Guide.space2
                spacing: Guide.space1

                SWFSymbol {
                    fill: Theme.color.tileFontColor
                    height: Guide.markIcon
                    source: "dashboardMockExam"
                    visible: kinds.exam?.isMockExam ?? false
                }
                SWFSymbol {
                    fill: Theme.color.tileFontColor
                    height: Guide.markIcon
                    source: "dashboardForcedExam"
                    visible: kinds.exam?.isForcedExam ?? false
                }
            }
        }
        width: skin.markersWidth
    }
    ExamColumn {
        cell: ExamTexts { texts: exam?.lines.map(line => line.name || Texts.get("RORU.BasicKnowledge")) ?? [] }
        title: Texts.get("ExamResult.Class")
        width: skin.hostComponent.classColumnWidth
    }
    ExamColumn {
        alignment: Texts.figureAlignment
        cell: ExamTexts { texts: exam?.lines.map(line => String(line.errorPoints)) ?? [] }
        endMargin: Guide.space5
        title: Texts.get("Result.ErrorPoints")
        width: skin.hostComponent.errorPointColumnWidth
    }
    ExamColumn {
        cell: ExamMarks {}
        title: Texts.get("LearningState.Result")
        width: skin.hostComponent.resultColumnWidth
    }
}
