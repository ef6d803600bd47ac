import QtQuick
import Varn.Components
import App.Buttons

/// The tick box of a check box, which answers the pointer.
TickBox {
    id: box
    required property Skin button

    anchors.left: parent.left
    anchors.verticalCenter: parent.verticalCenter
    checked: button.on.selectedStates
    checkedFill: button.on.downStates ? Theme.color.themeFill_Down
               : button.on.overStates ? Theme.color.themeFill_Over : Theme.color.themeFill
    uncheckedFill: button.on.downStates ? Theme.color.checkBoxBackgroundFill_Down
                 : button.on.overStates ? Theme.color.checkBoxBackgroundFill_Over
                 : Theme.color.checkBoxBackgroundFill
}
