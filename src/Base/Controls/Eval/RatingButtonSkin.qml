import Varn.Components
import App.Eval
import App.FormControls

/// A ring in the middle of the column for which it stands.
Skin {
    id: skin
    property RadioButton hostComponent

    skinStates: "up:upStates over:overStates down:downStates disabled:disabledStates
                 upAndSelected:upStates,selectedStates overAndSelected:overStates,selectedStates
                 downAndSelected:downStates,selectedStates disabledAndSelected:disabledStates,selectedStates"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: Guide.target

    RingMark {
        anchors.centerIn: parent
        chosen: skin.on.selectedStates
        down: skin.on.downStates
        hovered: skin.on.overStates
    }
}
