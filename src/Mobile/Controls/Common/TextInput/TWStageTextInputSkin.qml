import QtQuick
import Varn.Components
import App.TextInputs

/// Every single-line input of phones and tablets that has no look of its own.
InputSkin {
    id: skin
    property TextField hostComponent
    property alias promptDisplay: prompt
    property alias textDisplay: line

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.buttonHeight
    implicitWidth: 240
    opacity: on.disabledStates ? 0.5 : 1

    InputFrame {
        anchors.fill: parent
        border.color: skin.hostComponent.isError ? Qt.tint(ground, Qt.alpha(innerBorder, 0.5))
                                                 : Theme.color.themeAlternateFill
        innerBorder: skin.hostComponent.isError ? Theme.color.defaultTextInputErrorBorderColor : Theme.color.themeFill
    }
    EditableLine {
        id: line
        anchors.fill: parent
        anchors.leftMargin: Guide.space3 + skin.hostComponent.symbolRoom
        anchors.rightMargin: Guide.space3 + skin.hostComponent.endRoom
        input: skin.hostComponent
    }
    PromptLabel {
        id: prompt
        anchors.baseline: line.baseline
        anchors.left: line.left
        anchors.right: line.right
        visible: skin.on.promptStates
    }
}
