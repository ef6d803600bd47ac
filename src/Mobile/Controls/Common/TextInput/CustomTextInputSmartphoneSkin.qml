import QtQuick
import Varn.Components
import App.TextInputs

/// The form's input on tablets and phones.
Skin {
    id: skin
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
        gradient: Gradient {
            GradientStop { color: Theme.color.defaultTextInputBackgroundFillStartColor; position: 0 }
            GradientStop {
                // The gradient is as long as the field is wide, so only its beginning shows.
                color: Qt.tint(Theme.color.defaultTextInputBackgroundFillStartColor,
                               Qt.alpha(Theme.color.defaultTextInputBackgroundFillEndColor,
                                        Math.min(1, field.height / field.width)))
                position: 1
            }
        }
        input: skin.hostComponent
    }
}
