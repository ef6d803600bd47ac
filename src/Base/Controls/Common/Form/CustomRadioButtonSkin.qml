import QtQuick
import Varn.Components
import App.FormControls

/// Size and colours come from the button.
Skin {
    id: skin
    property CustomRadioButton hostComponent
    property alias labelDisplay: label

    skinStates: "up:upStates over:overStates down:downStates disabled:disabledStates
                 upAndSelected:upStates,selectedStates overAndSelected:overStates,selectedStates
                 downAndSelected:downStates,selectedStates disabledAndSelected:disabledStates,selectedStates"
    cornerRadius: Guide.markCorner
    implicitHeight: Math.max(Guide.target, mark.height, label.implicitHeight)
    implicitWidth: Math.max(Guide.target, mark.width + Guide.space3 + label.implicitWidth)
    opacity: on.disabledStates ? 0.5 : 1

    RadioMark {
        id: mark
        button: skin
        checkedFill: skin.hostComponent.borderColorSelected
        height: skin.hostComponent.radioSize
        uncheckedBorderFill: skin.hostComponent.borderColor
    }
    Label {
        id: label
        anchors.left: mark.right
        anchors.leftMargin: Guide.space3
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        color: skin.on.selectedStates ? skin.hostComponent.fontColorSelected : Theme.color.tileDarkFontColor
        wrapMode: Text.Wrap
    }
}
