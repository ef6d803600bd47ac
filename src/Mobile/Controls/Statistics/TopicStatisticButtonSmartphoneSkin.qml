import QtQuick
import Varn.Components
import App.Buttons

/// One of the buttons that choose what topic statistics show; the chosen one is dark.
PushSkin {
    id: skin
    property IconButton hostComponent
    property alias iconMask: icon

    cornerRadius: Guide.controlCorner
    implicitHeight: 64
    implicitWidth: 76

    Rectangle {
        anchors.fill: parent
        color: skin.on.down ? Theme.color.toolButtonBackgroundFill_Down : Theme.color.toolButtonBackgroundFill
        radius: skin.cornerRadius
    }
    SWFSymbol {
        id: icon
        anchors.centerIn: parent
        fill: skin.on.down ? Theme.color.toolButtonIconFill_Down
            : skin.on.over ? Theme.color.toolButtonIconFill_Over : Theme.color.toolButtonIconFill
        height: Guide.icon
        width: height
    }
}
