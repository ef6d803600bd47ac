import Varn.Components
import App.FormControls
import App.Voting

/// An option of a vote, of which any number can be chosen.
Skin {
    id: skin
    property CheckBox hostComponent
    property alias labelDisplay: row.labelDisplay
    property alias round: row.round

    skinStates: "up:upStates over:overStates down:downStates disabled:disabledStates
                 upAndSelected:upStates,selectedStates overAndSelected:overStates,selectedStates
                 downAndSelected:downStates,selectedStates disabledAndSelected:disabledStates,selectedStates"
    cornerRadius: Guide.controlCorner
    implicitHeight: row.implicitHeight
    implicitWidth: row.implicitWidth
    opacity: on.disabledStates ? 0.5 : 1

    ChoiceRow {
        id: row
        skin: skin
    }
}
