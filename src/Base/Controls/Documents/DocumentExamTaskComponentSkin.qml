import Varn.Components
import App.Documents

DocumentPanelSkin {
    property DocumentExamTaskComponent hostComponent

    markLabel: Texts.get("Documents.VerifyTask.Mark")
    title: Texts.get("Documents.VerifyTaskTitle")
}
