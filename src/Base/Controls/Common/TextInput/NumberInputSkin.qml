import QtQuick
import Varn.Components
import App.TextInputs

/// A number field without a prompt.
InputSkin {
    id: skin
    property alias border: field.border
    property alias fill: field.color
    property TextField hostComponent
    property alias textDisplay: field.textDisplay

    cornerRadius: field.radius
    implicitHeight: field.implicitHeight
    implicitWidth: field.implicitWidth

    NumberField {
        id: field
        anchors.fill: parent
        input: skin.hostComponent
    }
}
