import QtQuick
import Varn.Components
import App.FormControls

/// The round box of a radio button, with a dot where a check box has a tick.
CheckMark {
    id: mark
    round: true
    symbol: ""

    Rectangle {
        anchors.centerIn: parent
        border.color: Theme.color.themeAlternateFill
        border.width: Guide.strongLine
        color: "transparent"
        height: parent.height + 2 * Guide.strongLine
        radius: height / 2
        visible: mark.button.on.overStates
        width: height
    }
    Rectangle {
        anchors.centerIn: parent
        color: Theme.color.themeIconFill
        height: Math.round(parent.height / 5) * 2
        radius: height / 2
        visible: mark.checked
        width: height
    }
}
