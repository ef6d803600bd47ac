import QtQuick
import Varn.Components
import App.Buttons

/// The icon alone, light on dark grey.
PushSkin {
    id: skin
    property IconButton hostComponent
    property alias iconMask: icon

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: Guide.target

    Rectangle {
        anchors.fill: parent
        color: skin.on.down ? Theme.color.darkInfoButtonBackgroundFill_Down
             : skin.on.over ? Theme.color.darkInfoButtonBackgroundFill_Over : Theme.color.darkInfoButtonBackgroundFill
        radius: skin.cornerRadius
        visible: skin.hostComponent.showBackground
    }
    SWFSymbol {
        id: icon
        anchors.centerIn: parent
        fill: skin.on.down ? Theme.color.darkInfoButtonForegroundFill_Down
            : skin.on.over ? Theme.color.darkInfoButtonForegroundFill_Over : Theme.color.darkInfoButtonForegroundFill
        height: Guide.icon * skin.hostComponent.iconScale
        layoutDirection: skin.hostComponent.iconLayoutDirection
        width: height
    }
}
