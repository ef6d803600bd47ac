import QtQuick
import Varn.Components
import App.Buttons

/// The main button of a box.
PushSkin {
    id: skin
    property PushButton hostComponent
    property alias labelDisplay: label

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.buttonHeight
    implicitWidth: label.implicitWidth + 2 * Guide.space6
    opacity: on.disabled ? 0.5 : 1

    Rectangle {
        anchors.fill: parent
        color: skin.on.down ? Theme.color.themeFill_Down
             : skin.on.over ? Theme.color.themeFill_Over : Theme.color.themeFill
        radius: skin.cornerRadius
    }
    Label {
        id: label
        anchors.fill: parent
        anchors.leftMargin: Guide.space3
        anchors.rightMargin: Guide.space3
        color: Theme.color.themeHeaderFontColor
        elide: Text.ElideRight
        font.bold: true
        horizontalAlignment: Text.AlignHCenter
    }
}
