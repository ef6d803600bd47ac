import QtQuick
import Varn.Components
import App.Dashboard

/// The exams with their kind and the points reached.
ExamList {
    id: skin
    iconSource: Guide.phone ? "" : "dashboardExamSimulation"
    dataGroup.itemRenderer: "ExamStateItemRendererMR"

    ExamCaption {
        startMargin: Guide.cardPadding
        text: Texts.get("MailBox.Date")
        width: Guide.phone ? 186 : 116
    }
    ExamCaption {
        text: Texts.get("LearningState.Kind")
        width: skin.hostComponent.dateColumnWidth + skin.hostComponent.typeColumnWidth - (Guide.phone ? 186 : 116)
    }
    ExamCaption {
        alignment: Text.AlignRight
        endMargin: Guide.space3
        text: Texts.get("Qustion.lblPoints")
        width: skin.hostComponent.errorPointColumnWidth
    }
    ExamCaption {
        alignment: Text.AlignHCenter
        text: Texts.get("LearningState.Result")
        width: skin.hostComponent.resultColumnWidth
    }
}
