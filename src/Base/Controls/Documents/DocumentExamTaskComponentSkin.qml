import Varn.Components
import App.Documents

DocumentStep {
    property DocumentExamTaskComponent hostComponent

    markLabel: Texts.get("Documents.VerifyTask.Mark")
    title: Texts.get("Documents.VerifyTaskTitle")
}
