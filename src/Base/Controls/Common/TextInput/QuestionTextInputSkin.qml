import QtQuick
import Varn.Components
import App.TextInputs

/// A number field.
InputSkin {
    id: skin
    property TextField hostComponent
    property alias promptDisplay: prompt
    property alias textDisplay: field.textDisplay

    cornerRadius: field.radius
    implicitHeight: field.implicitHeight
    implicitWidth: field.implicitWidth

    NumberField {
        id: field
        anchors.fill: parent
        input: skin.hostComponent
    }
    PromptLabel {
        id: prompt
        anchors.fill: parent
        anchors.leftMargin: Guide.space4
        anchors.rightMargin: Guide.space2
        visible: skin.on.promptStates
    }
}
