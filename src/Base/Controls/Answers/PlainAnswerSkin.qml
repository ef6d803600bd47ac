import QtQuick
import Varn.Components
import App.Buttons

/// An answer that looks the same under the pointer and the finger once it is selected.
Skin {
    id: skin
    property alias chosenFill: row.chosenFill
    property MultipleChoiceAnswer hostComponent
    property alias labelDisplay: row.labelDisplay

    skinStates: "up over down selected disabled"
    cornerRadius: Guide.controlCorner
    implicitHeight: row.implicitHeight
    implicitWidth: row.implicitWidth

    AnswerRow {
        id: row
        answer: skin.hostComponent
        down: skin.on.down
        over: skin.on.over
    }
}
