import QtQuick
import Varn.Components
import App.Buttons

/// The skin of the button that closes a notification bar: the icon alone, on the bar's dark ground.
PushSkin {
    id: skin
    property IconButton hostComponent
    property alias iconMask: icon

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: Guide.target

    SWFSymbol {
        id: icon
        anchors.centerIn: parent
        fill: skin.on.down ? Theme.color.notificationBarIconFill_Down : Theme.color.notificationBarIconFill
        height: Guide.icon
        width: height
    }
}
