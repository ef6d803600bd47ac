import QtQuick
import Varn.Components
import App.Buttons

/// The button that opens the side menu, with a mark while there is unread mail.
PushSkin {
    id: skin
    property IconButton hostComponent
    property alias iconMask: icon

    cornerRadius: Guide.controlCorner
    implicitHeight: 60
    implicitWidth: Guide.headerButton
    opacity: on.disabled ? 0.5 : 1

    Rectangle {
        anchors.centerIn: parent
        color: skin.on.down ? Theme.color.buttonFill_Down : Theme.color.buttonFill_Over
        height: Guide.iconPlate
        radius: height / 2
        scale: skin.on.down ? 1 : 0.9
        visible: skin.on.down || skin.on.over
        width: height
    }
    ActionIcon {
        id: icon
        anchors.centerIn: parent
        button: skin

        NotificationMark { visible: skin.hostComponent.showNotification }
    }
}
