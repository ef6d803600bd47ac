import QtQuick
import Varn.Components
import App.Buttons

/// The cross in the corner of a box.
PushSkin {
    id: skin
    property IconButton hostComponent
    property alias iconMask: icon

    cornerRadius: height / 2
    implicitHeight: Guide.target
    implicitWidth: Guide.target

    Rectangle {
        anchors.fill: parent
        color: skin.on.down ? Theme.color.themeFill : Theme.color.questionBackgroundFill
        radius: skin.cornerRadius
        visible: skin.on.down || skin.hostComponent.showBackground
    }
    SWFSymbol {
        id: icon
        anchors.centerIn: parent
        fill: skin.on.down ? Theme.color.themeIconFill
            : skin.on.over ? Theme.color.themeFill_Over : Theme.color.toolButtonIconFill
        height: Guide.icon
        width: height
    }
}
