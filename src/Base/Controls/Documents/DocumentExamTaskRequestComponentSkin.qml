import Varn.Components
import App.Documents

DocumentPanelSkin {
    property DocumentExamTaskRequestComponent hostComponent

    markLabel: Texts.get("Documents.Request.Mark")
    title: Texts.get("Documents.RequestTitle")
}
