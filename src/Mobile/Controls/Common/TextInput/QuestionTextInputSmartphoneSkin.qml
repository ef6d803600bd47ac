import QtQuick
import Varn.Components
import App.TextInputs

/// A number field on phones, without a prompt.
InputSkin {
    id: skin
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
