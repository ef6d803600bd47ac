import QtQuick
import Varn.Components
import App.TextInputs

/// The form's input in white.
Skin {
    id: skin
    property bool drawRoundCorner: false
    property TextField hostComponent
    property alias promptDisplay: field.promptDisplay
    property alias textDisplay: field.textDisplay

    skinStates: "normal disabled:disabledStates normalWithPrompt disabledWithPrompt:disabledStates focused error"
    cornerRadius: field.radius
    implicitHeight: field.implicitHeight
    implicitWidth: field.implicitWidth
    opacity: on.disabledStates ? 0.5 : 1

    ThinField {
        id: field
        anchors.fill: parent
        color: "white"
        radius: skin.drawRoundCorner ? Guide.controlCorner : 0
        input: skin.hostComponent
    }
}
