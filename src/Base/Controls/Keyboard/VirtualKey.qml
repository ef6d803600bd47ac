import QtQuick
import Varn.Components

/// A key in the colours of the theme, with a soft shadow below it.
KeyFace {
    id: key
    contentColor: on.down ? Theme.color.keyboardButtonFontColor_Down
                : on.over ? Theme.color.keyboardButtonFontColor_Over : Theme.color.keyboardButtonFontColor
    cornerRadius: 1
    iconColor: on.down ? Theme.color.keyboardButtonIconFill_Down
             : on.over ? Theme.color.keyboardButtonIconFill_Over : Theme.color.keyboardButtonIconFill

    DropShadow {
        anchors.fill: parent
        blur: 4
        radius: key.cornerRadius
        strength: key.on.over ? 0.125 : 0.25
        visible: !key.on.disabled // it would show through
        z: -1
    }
    Rectangle {
        anchors.fill: parent
        color: key.on.down ? Theme.color.keyboardButtonFill_Down
             : key.on.over ? Theme.color.keyboardButtonFill_Over : Theme.color.keyboardButtonFill
        radius: key.cornerRadius
        z: -1
    }
}
