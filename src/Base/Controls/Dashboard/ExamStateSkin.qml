import QtQuick
import Varn.Components
import App.Dashboard

/// The exams with the error points of each class.
ExamList {
    id: skin
    iconSource: Guide.phone ? "" : "dashboardExamSimulation"
    dataGroup.itemRenderer: "ExamStateItemRenderer"

    ExamCaption {
        startMargin: Guide.cardPadding
        text: Texts.get("MailBox.Date")
        width: skin.hostComponent.dateColumnWidth
    }
    ExamCaption {
        text: Texts.get("ExamResult.Class")
        width: skin.hostComponent.classColumnWidth
    }
    ExamCaption {
        endMargin: Guide.space2
        text: Texts.get("Result.ErrorPoints")
        width: skin.hostComponent.errorPointColumnWidth
    }
    ExamCaption {
        text: Texts.get("LearningState.Result")
        width: skin.hostComponent.resultColumnWidth
    }
}
