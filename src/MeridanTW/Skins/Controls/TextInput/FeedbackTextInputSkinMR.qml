import QtQuick
import Varn.Components
import App.TextInputs

/// The expected number, on the ground of right answers.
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
        color: Qt.tint(Theme.color.themeIconFill, Qt.alpha(Theme.color.feedbackCorrectFill, 0.1))
        input: skin.hostComponent
    }
}
