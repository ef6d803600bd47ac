import QtQuick
import Varn.Components
import App.TextInputs

/// The code of a lesson in large capitals, whatever the keyboard composes.
InputSkin {
    id: skin
    property TextField hostComponent
    property alias textDisplay: field.textDisplay

    cornerRadius: field.radius
    implicitHeight: Guide.phone ? 90 : 72
    implicitWidth: field.implicitWidth

    NumberField {
        id: field
        anchors.fill: parent
        input: skin.hostComponent
        textDisplay.font.capitalization: Font.AllUppercase
        textDisplay.font.letterSpacing: 4
    }
}
