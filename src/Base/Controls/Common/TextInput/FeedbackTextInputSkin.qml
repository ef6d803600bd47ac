import QtQuick
import Varn.Components
import App.TextInputs

/// The expected number.
Skin {
    id: skin
    property TextField hostComponent
    property alias textDisplay: field.textDisplay

    skinStates: "normal disabled:disabledStates normalWithPrompt:promptStates
                 disabledWithPrompt:disabledStates,promptStates"
    cornerRadius: field.radius
    implicitHeight: field.implicitHeight
    implicitWidth: field.implicitWidth

    NumberField {
        id: field
        anchors.fill: parent
        border.color: Theme.color.feedbackCorrectBorderFill
        input: skin.hostComponent
    }
}
