import QtQuick
import Varn.Components
import App.Buttons
import App.TextInputs

/// The form's input in the colours that the form gave it, with a button that shows a password.
Skin {
    id: skin
    property CustomTextInput hostComponent
    property alias promptDisplay: prompt
    property alias rectClosed: closedEye
    property alias rectOpen: openEye
    property alias showHidePassword: eye
    property alias textDisplay: line

    skinStates: "normal disabled:disabledStates normalWithPrompt:promptStates
                 disabledWithPrompt:disabledStates,promptStates focused error"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.buttonHeight
    implicitWidth: 240

    FillRectangle {
        anchors.fill: parent
        borderFill: skin.on.error ? skin.hostComponent.customErrorBordercolor
                  : skin.on.focused ? skin.hostComponent.customFocusBorderColor : skin.hostComponent.customBorderColor
        borderWidth: Guide.line
        fill: skin.hostComponent.customBackgroundFill
        radius: skin.cornerRadius
    }
    IconButton {
        id: eye
        accessibleName: Texts.get("General.Password")
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        focusOnPress: false
        showBackground: false

        SWFSymbol {
            id: closedEye
            anchors.centerIn: parent
            fill: Theme.color.toolButtonIconFill
            height: Guide.markIcon
            source: "iconEyeClosed"
            width: height
        }
        SWFSymbol {
            id: openEye
            anchors.centerIn: parent
            fill: Theme.color.toolButtonIconFill
            height: Guide.markIcon
            source: "iconEyeOpen"
            visible: false
            width: height
        }
    }
    EditableLine {
        id: line
        anchors.fill: parent
        anchors.leftMargin: Guide.space3 + skin.hostComponent.symbolRoom
        anchors.rightMargin: eye.shown ? eye.width : Guide.space3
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
