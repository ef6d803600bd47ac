import QtQuick
import Varn.Components
import App.Dashboard

/// A professional driver's exams with the points reached.
ExamList {
    id: skin
    dataGroup.itemRenderer: "BGQ_ExamStateItemRenderer"

    ExamCaption {
        startMargin: Guide.cardPadding
        text: Texts.get("MailBox.Date")
        width: skin.hostComponent.dateColumnWidth + Guide.space6
    }
    ExamCaption {
        text: Texts.get("NVMainMenu.ExamSimulation")
        width: skin.hostComponent.classColumnWidth - Guide.space6
    }
    ExamCaption {
        alignment: Text.AlignRight
        endMargin: Guide.space3
        text: Texts.get("BKFRating.Points")
        width: skin.hostComponent.errorPointColumnWidth
    }
    ExamCaption {
        text: Texts.get("LearningState.Result")
        width: skin.hostComponent.resultColumnWidth
    }
}
