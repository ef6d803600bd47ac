import QtQuick
import Varn.Components
import App.ItemRenderers
import App.Labels
import App.Players

/// A play sign on a plate, and the film's name.
Skin {
    id: skin
    property VideoItemRenderer hostComponent
    property alias labelDisplay: label

    skinStates: "normal hovered down"
    implicitHeight: Guide.phone ? 80 : 62
    implicitWidth: plate.width + label.implicitWidth + 3 * Guide.space4

    RowBackground {
        down: skin.on.down
        hovered: skin.on.hovered
    }
    Rectangle {
        id: plate
        anchors.left: parent.left
        anchors.leftMargin: Guide.space4
        anchors.verticalCenter: parent.verticalCenter
        color: skin.on.down ? Theme.color.themeFill_Down
             : skin.on.hovered ? Theme.color.themeFill_Over : Theme.color.themeFill
        height: Guide.iconPlate
        radius: Guide.controlCorner
        width: height

        SWFSymbol {
            anchors.centerIn: parent
            fill: Theme.color.themeIconFill
            height: Guide.icon
            layoutDirection: "ltr"
            source: "iconPlayerPlay"
            width: height
        }
    }
    ShrinkingLabel {
        id: label
        anchors.left: plate.right
        anchors.leftMargin: Guide.space4
        anchors.right: parent.right
        anchors.rightMargin: Guide.space4
        anchors.verticalCenter: parent.verticalCenter
        color: skin.on.normal ? Theme.color.tileDarkFontColor : Theme.color.tileHeaderFontColor
        maxDisplayedLines: 2
    }
}
