import QtQuick
import Varn.Components
import App.Buttons

/// What the buttons have in common of which several can be chosen. The colour of the choice is that of the border
/// and the box only: a chosen label could not be read on it.
Skin {
    id: skin
    property ChoiceIconButton choice
    property alias box: box
    readonly property bool isChosen: on.selectedStates && !on.downStates && !on.disabledStates

    skinStates: "up:upStates over:overStates down:downStates disabled:disabledStates
                 upSelected:upStates,selectedStates overSelected:overStates,selectedStates
                 downSelected:downStates,selectedStates disabledSelected:disabledStates,selectedStates"
    cornerRadius: Guide.controlCorner
    opacity: on.disabledStates && !on.selectedStates ? 0.5 : 1

    Rectangle {
        anchors.fill: parent
        color: skin.on.disabledStates ? Theme.color.questionBackgroundFill
             : skin.on.downStates ? Theme.color.buttonFill_Down : Theme.color.tileHeaderBackgroundFill
        radius: skin.cornerRadius
    }
    FillRectangle {
        anchors.fill: parent
        borderFill: skin.isChosen && skin.on.overStates ? skin.choice.backGroundOverSelected
                  : skin.isChosen ? skin.choice.backGroundUpSelected
                  : skin.on.overStates ? Theme.color.themeFill : Theme.color.buttonBorderFill
        borderWidth: skin.isChosen ? Guide.strongLine : Guide.line
        fill: skin.choice.backGround
        radius: skin.cornerRadius
    }
    TickBox {
        id: box
        checked: skin.on.selectedStates
        checkedFill: Theme.color.contentIconFill
        height: Guide.phone ? 36 : 22
    }
}
