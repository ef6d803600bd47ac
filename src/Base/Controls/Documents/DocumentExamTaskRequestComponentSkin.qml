import Varn.Components
import App.Documents

DocumentStep {
    property DocumentExamTaskRequestComponent hostComponent

    markLabel: Texts.get("Documents.Request.Mark")
    title: Texts.get("Documents.RequestTitle")
}
