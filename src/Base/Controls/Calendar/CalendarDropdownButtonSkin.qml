import QtQuick
import Varn.Components
import App.Buttons

/// Opens the choice of the instructor: the name with an arrow behind it.
PushSkin {
    id: skin
    property ExtendedIconButton hostComponent
    property alias labelDisplay: label

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: label.implicitWidth + arrow.width + 3 * Guide.space2
    opacity: on.disabled ? 0.5 : 1

    Rectangle {
        anchors.fill: parent
        border.color: Theme.color.buttonBorderFill
        border.width: Guide.line
        color: skin.on.down ? Theme.color.buttonFill_Down
             : skin.on.over ? Theme.color.buttonFill_Over : Theme.color.buttonFill
        radius: skin.cornerRadius
    }
    Label {
        id: label
        anchors.left: parent.left
        anchors.leftMargin: Guide.space2
        anchors.right: arrow.left
        anchors.verticalCenter: parent.verticalCenter
        color: skin.on.down ? "black" : Theme.color.tileHeaderFontColor
        elide: Text.ElideRight
        font.bold: true
    }
    SWFSymbol {
        id: arrow
        anchors.right: parent.right
        anchors.rightMargin: Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        fill: skin.on.down ? Theme.color.themeFill_Down : Theme.color.themeFill
        height: Guide.icon
        scale: skin.on.down ? 0.9 : skin.on.over ? 1.1 : 1
        source: "symbolArrowDown"
    }
}
