import QtQuick
import Varn.Components
import App.TextInputs

/// The expected number.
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
        border.color: Theme.color.feedbackCorrectBorderFill
        input: skin.hostComponent
    }
}
