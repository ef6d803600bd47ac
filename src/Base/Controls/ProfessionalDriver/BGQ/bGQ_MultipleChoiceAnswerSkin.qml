import Varn.Components
import App.Buttons

/// An answer in the exam of professional drivers on tablets and desktops: only the choice shows, in black.
Skin {
    id: skin
    property MultipleChoiceAnswer hostComponent
    property alias labelDisplay: row.labelDisplay

    skinStates: "up over down selected disabled"
    cornerRadius: Guide.controlCorner
    implicitHeight: row.implicitHeight
    implicitWidth: row.implicitWidth

    AnswerRow {
        id: row
        answer: skin.hostComponent
        chosenFill: "#000000"
    }
}
