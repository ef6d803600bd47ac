import QtQuick
import App.Keyboards

/// White with a thin black frame, in every theme.
KeyFace {
    id: skin
    property ExamKeyboardButton hostComponent

    contentColor: "#000000"
    fontSize: 18
    leftAligned: hostComponent.leftAligned

    Rectangle {
        anchors.fill: parent
        antialiasing: true
        border.color: skin.on.over ? "#808080" : "#000000"
        border.width: 1
        z: -1
    }
}
