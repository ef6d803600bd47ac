import QtQuick
import Varn.Components
import App.Buttons

/// A licence class in one row: box, name and vehicle.
Skin {
    id: skin
    property VClassSelectIconButton hostComponent
    property alias labelDisplay: label

    skinStates: "up:upStates over:overStates down:downStates disabled:disabledStates
                 upSelected:upStates,selectedStates overSelected:overStates,selectedStates
                 downSelected:downStates,selectedStates disabledSelected:disabledStates,selectedStates"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.buttonHeight
    implicitWidth: 171
    opacity: on.disabledStates ? 0.5 : 1

    Rectangle {
        anchors.fill: parent
        border.color: skin.on.selectedStates || skin.on.overStates ? Theme.color.themeFill : Theme.color.buttonBorderFill
        border.width: skin.on.selectedStates ? Guide.strongLine : Guide.line
        color: skin.on.downStates ? Theme.color.buttonFill_Down : Theme.color.tileHeaderBackgroundFill
        radius: skin.cornerRadius
    }
    TickBox {
        id: box
        anchors.left: parent.left
        anchors.leftMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        checked: skin.on.selectedStates
    }
    Label {
        id: label
        anchors.left: box.right
        anchors.leftMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        font.bold: true
    }
    SWFSymbol {
        anchors.right: parent.right
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        source: skin.hostComponent.toggleIconSource
        width: 60
    }
}
