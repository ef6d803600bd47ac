import QtQuick
import Varn.Components
import App.Buttons

/// A ring, with a dot in it once it is chosen.
TickBox {
    id: ring
    property bool chosen: false
    property bool down: false
    property bool hovered: false

    round: true
    uncheckedFill: down ? Theme.color.checkBoxBackgroundFill_Down
                 : hovered ? Theme.color.checkBoxBackgroundFill_Over : Theme.color.checkBoxBackgroundFill

    Rectangle {
        anchors.centerIn: parent
        color: Theme.color.themeFill
        height: Math.round(0.29 * ring.height) * 2
        radius: height / 2
        visible: ring.chosen
        width: height
    }
}
