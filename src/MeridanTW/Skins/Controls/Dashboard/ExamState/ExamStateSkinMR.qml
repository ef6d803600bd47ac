import QtQuick
import Varn.Components
import App.Dashboard

/// The exams with their kind and the points reached.
ExamList {
    id: skin
    iconSource: Guide.phone ? "" : "dashboardExamSimulation"
    dataGroup.itemRenderer: "ExamStateItemRendererMR"

    ExamCaption {
        leftPadding: Guide.cardPadding
        text: Texts.get("MailBox.Date")
        width: Guide.phone ? 186 : 116
    }
    ExamCaption {
        text: Texts.get("LearningState.Kind")
        width: skin.hostComponent.dateColumnWidth + skin.hostComponent.typeColumnWidth - (Guide.phone ? 186 : 116)
    }
    ExamCaption {
        horizontalAlignment: Text.AlignRight
        rightPadding: Guide.space3
        text: Texts.get("Qustion.lblPoints")
        width: skin.hostComponent.errorPointColumnWidth
    }
    ExamCaption {
        horizontalAlignment: Text.AlignHCenter
        text: Texts.get("General.Result")
        width: skin.hostComponent.resultColumnWidth
    }
}
