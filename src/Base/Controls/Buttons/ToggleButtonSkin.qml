import QtQuick
import Varn.Components
import App.Buttons

/// A track with a knob, which slides to the end side while the switch is on.
Skin {
    id: skin
    property ToggleButton hostComponent

    skinStates: "up:upStates over:overStates down:downStates disabled:disabledStates
                 upSelected:upStates,selectedStates overSelected:overStates,selectedStates
                 downSelected:downStates,selectedStates disabledSelected:disabledStates,selectedStates"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: Guide.switchWidth

    Rectangle {
        id: border
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        color: skin.on.disabledStates || !skin.on.selectedStates ? Theme.color.grooveControlFill
             : skin.on.downStates ? Theme.color.themeFill_Down
             : skin.on.overStates ? Theme.color.themeFill_Over : Theme.color.themeFill
        height: Guide.switchHeight
        radius: height / 2
    }
    Item {
        id: toggleArea
        anchors.left: border.left
        anchors.leftMargin: inset + way * (border.width - border.height)
        anchors.verticalCenter: parent.verticalCenter
        height: border.height - 2 * inset
        width: height

        readonly property real inset: 3
        property real way: skin.on.selectedStates ? 1 : 0

        Behavior on way { NumberAnimation { duration: 100; easing.type: Easing.OutQuad } }

        Rectangle {
            id: toggleBackground
            anchors.fill: parent
            color: skin.on.downStates ? Theme.color.buttonFill_Down
                 : skin.on.overStates ? Theme.color.buttonFill_Over : Theme.color.themeIconFill
            radius: height / 2
        }
        SWFSymbol {
            id: symbolMask
            anchors.centerIn: parent
            fill: Theme.color.themeFill
            height: parent.height * 0.8
            source: skin.on.selectedStates ? "iconCorrect" : ""
            width: height
        }
    }
}
