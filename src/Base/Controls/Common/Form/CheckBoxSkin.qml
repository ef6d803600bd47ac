import QtQuick
import Varn.Components
import App.FormControls

/// The label breaks into lines where it is too long.
Skin {
    id: skin
    property CheckBox hostComponent
    property alias labelDisplay: label
    property alias round: box.round

    skinStates: "up:upStates over:overStates down:downStates disabled:disabledStates
                 upAndSelected:upStates,selectedStates overAndSelected:overStates,selectedStates
                 downAndSelected:downStates,selectedStates disabledAndSelected:disabledStates,selectedStates"
    cornerRadius: Guide.markCorner
    implicitHeight: Math.max(Guide.target, label.implicitHeight)
    implicitWidth: Math.max(Guide.target, box.width + Guide.space3 + label.implicitWidth)
    opacity: on.disabledStates ? 0.5 : 1

    CheckMark {
        id: box
        button: skin
    }
    Label {
        id: label
        anchors.left: box.right
        anchors.leftMargin: Guide.space3
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        wrapMode: Text.Wrap
    }
}
