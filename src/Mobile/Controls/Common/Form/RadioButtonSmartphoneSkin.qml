import QtQuick
import Varn.Components
import App.FormControls

/// A radio button on phones.
Skin {
    id: skin
    property RadioButton hostComponent
    property alias labelDisplay: row.labelDisplay

    skinStates: "up:upStates over:overStates down:downStates disabled:disabledStates
                 upAndSelected:upStates,selectedStates overAndSelected:overStates,selectedStates
                 downAndSelected:downStates,selectedStates disabledAndSelected:disabledStates,selectedStates"
    cornerRadius: Guide.markCorner
    implicitHeight: row.implicitHeight
    implicitWidth: row.implicitWidth

    RadioRow {
        id: row
        button: skin
    }
}
