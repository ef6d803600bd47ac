import QtQuick
import Varn.Components
import App.Buttons

/// What the skins of answers have in common that look different under the pointer.
Skin {
    id: skin
    property MultipleChoiceAnswer hostComponent
    property alias text: row.labelDisplay
    property alias textHeight: row.textHeight

    skinStates: "up:upStates over:overStates down:downStates disabled:disabledStates
                 upSelected:upStates,selectedStates overSelected:overStates,selectedStates
                 downSelected:downStates,selectedStates disabledSelected:disabledStates,selectedStates"
    cornerRadius: Guide.controlCorner
    implicitHeight: row.implicitHeight
    implicitWidth: row.implicitWidth

    AnswerRow {
        id: row
        answer: skin.hostComponent
        down: skin.on.downStates
        over: skin.on.overStates
    }
}
