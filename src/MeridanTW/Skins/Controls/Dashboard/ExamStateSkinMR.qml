import QtQuick
import Varn.Components
import App.Dashboard

/// The exams with their kind and the points reached.
ExamList {
    id: skin
    readonly property real dateWidth: Guide.phone ? 186 : 116 // the kind takes what the date leaves

    dataGroup.itemRenderer: "ExamStateItemRendererMR"
    iconSource: Guide.phone ? "" : "dashboardExamSimulation"
    reviewMargin: Guide.space3
    reviewWidth: Guide.phone ? 76 : 56

    ExamColumn {
        cell: ExamDate {}
        startMargin: Guide.cardPadding
        title: Texts.get("MailBox.Date")
        width: skin.dateWidth
    }
    ExamColumn {
        cell: ExamCell {
            id: kind

            ExamText {
                font.bold: kind.exam?.isForcedExam ?? false
                text: Texts.get(font.bold ? "Common.Exam" : "BasicMenu.TestSimulation")
            }
            ExamText {
                color: Theme.color.tileFontColor
                font.pixelSize: Guide.labelText
                text: kind.exam?.classes ?? ""
                visible: text !== ""
            }
        }
        title: Texts.get("LearningState.Kind")
        width: skin.hostComponent.dateColumnWidth + skin.hostComponent.typeColumnWidth - skin.dateWidth
    }
    ExamColumn {
        alignment: Texts.figureAlignment
        cell: ExamTexts { texts: exam ? [exam.points] : [] }
        endMargin: Guide.space3
        title: Texts.get("Qustion.lblPoints")
        width: skin.hostComponent.errorPointColumnWidth
    }
    ExamColumn {
        alignment: Text.AlignHCenter
        cell: ExamMarks { lines: exam?.lines.filter(line => line.result) ?? [] }
        title: Texts.get("LearningState.Result")
        width: skin.hostComponent.resultColumnWidth
    }
}
