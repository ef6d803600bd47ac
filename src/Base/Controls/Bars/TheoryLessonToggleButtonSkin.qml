import QtQuick
import Varn.Components
import App.Buttons

/// One of two lists to switch between. Only its selection changes its look.
Skin {
    id: skin
    property ExtendedIconButton hostComponent
    property alias labelDisplay: label

    skinStates: "up over down disabled upAndSelected:selected overAndSelected:selected downAndSelected:selected
                 disabledAndSelected:selected"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: label.implicitWidth + 2 * Guide.space4
    opacity: on.disabled ? 0.5 : 1

    HeaderTab {
        anchors.fill: parent
        selected: skin.on.selected
    }
    Label {
        id: label
        anchors.centerIn: parent
        color: skin.on.selected ? Theme.color.themeFontColor : Theme.color.tileFontColor
        font.bold: true
        font.pixelSize: Guide.labelText
    }
}
