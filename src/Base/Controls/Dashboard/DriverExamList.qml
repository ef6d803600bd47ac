import QtQuick
import Varn.Components
import App.Dashboard

/// A professional driver's exams with the points reached: a line for each rating.
ExamList {
    id: skin
    dataGroup.itemRenderer: "BGQ_ExamStateItemRenderer"

    ExamColumn {
        cell: ExamDate {}
        startMargin: Guide.cardPadding
        title: Texts.get("MailBox.Date")
        width: skin.hostComponent.dateColumnWidth + Guide.space6
    }
    ExamColumn {
        cell: ExamTexts { texts: exam ? [exam.label] : [] }
        title: Texts.get("NVMainMenu.ExamSimulation")
        width: skin.hostComponent.classColumnWidth - Guide.space6
    }
    ExamColumn {
        alignment: Texts.figureAlignment
        cell: ExamTexts { texts: exam?.points ?? [] }
        endMargin: Guide.space3
        title: Texts.get("BKFRating.Points")
        width: skin.hostComponent.errorPointColumnWidth
    }
    ExamColumn {
        // Where one line tells the points, a mark that is still to come needs no place.
        cell: ExamMarks { lines: exam?.lines.filter(line => line.result || exam.points.length > 1) ?? [] }
        title: Texts.get("LearningState.Result")
        width: skin.hostComponent.resultColumnWidth
    }
}
