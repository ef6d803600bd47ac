import QtQuick
import Varn.Components
import App.Buttons

/// An answer on this edition's tablets. A selected one looks the same under the pointer.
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
        down: skin.on.down
        over: skin.on.over
    }
}
