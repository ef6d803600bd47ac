import Varn.Components
import App.Buttons

/// An answer in the partner's exam. A chosen one is in the state of a pressed one, so the press is asked for itself.
Skin {
    id: skin
    property MultipleChoiceAnswer hostComponent
    property alias labelDisplay: row.labelDisplay

    skinStates: "disabled down over up"
    cornerRadius: Guide.controlCorner
    implicitHeight: row.implicitHeight
    implicitWidth: row.implicitWidth

    AnswerRow {
        id: row
        answer: skin.hostComponent
        down: skin.hostComponent.down
        over: skin.on.over
    }
}
