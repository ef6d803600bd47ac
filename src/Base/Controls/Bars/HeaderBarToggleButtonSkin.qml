import QtQuick
import Varn.Components
import App.Buttons

/// One of two trainings to switch between, with an icon.
Skin {
    id: skin
    property ExtendedIconButton hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label

    skinStates: "up over down disabled upAndSelected:selected overAndSelected:selected downAndSelected:selected
                 disabledAndSelected:selected"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: iconGroup.implicitWidth + 2 * Guide.space4
    opacity: on.disabled ? 0.5 : 1

    HeaderTab {
        anchors.fill: parent
        selected: skin.on.selected
    }
    Row {
        id: iconGroup
        anchors.centerIn: parent
        spacing: Guide.space2

        SWFSymbol {
            id: icon
            anchors.verticalCenter: parent.verticalCenter
            fill: skin.on.selected ? Theme.color.themeFill
                : skin.on.down ? Theme.color.toolButtonIconFill_Over : Theme.color.toolButtonIconFill
            height: Guide.menuIcon
            scale: skin.on.over || skin.on.overAndSelected ? 1.1 : skin.on.down || skin.on.downAndSelected ? 0.9 : 1
            width: height
        }
        Label {
            id: label
            anchors.verticalCenter: parent.verticalCenter
            font.bold: skin.on.selected
            font.pixelSize: Guide.labelText
        }
    }
}
