import QtQuick
import Varn.Components
import App.Buttons

/// White with a strong border; filled while it is selected.
Skin {
    id: skin
    property PushButton hostComponent
    property alias labelDisplay: label
    /// Beside the text; an abbreviation on a small button needs the room.
    readonly property real margin: width < 1.5 * Guide.target ? Guide.space1 : Guide.space3

    skinStates: "downSelected:selectedStates overSelected:selectedStates upSelected:selectedStates
                 disabled down over up"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.buttonHeight
    implicitWidth: Math.max(Guide.target, label.implicitWidth + 2 * Guide.space5)
    opacity: on.disabled ? 0.5 : 1

    Rectangle {
        anchors.fill: parent
        border.color: skin.on.selectedStates ? color : Theme.color.toolButtonIconFill
        border.width: Guide.strongLine
        color: skin.on.downSelected ? Theme.color.themeFill_Down
             : skin.on.overSelected ? Theme.color.themeFill_Over
             : skin.on.upSelected ? Theme.color.themeFill
             : skin.on.down ? Theme.color.buttonFill_Down
             : skin.on.over ? Theme.color.buttonFill_Over : Theme.color.tileHeaderBackgroundFill
        radius: skin.cornerRadius
    }
    ButtonCaption {
        id: label
        anchors.fill: parent
        anchors.leftMargin: skin.margin
        anchors.rightMargin: skin.margin
        color: skin.on.selectedStates ? Theme.color.themeHeaderFontColor : Theme.color.tileDarkFontColor
    }
}
