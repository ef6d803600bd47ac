import QtQuick
import Varn.Components
import App.Buttons
import App.Labels

/// A card that spans its screen: the topics that are chosen, and a way to choose others.
PushSkin {
    id: skin
    property IconButton hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.buttonHeight
    implicitWidth: 640

    DropShadow {
        anchors.fill: parent
        radius: skin.cornerRadius
    }
    Rectangle {
        anchors.fill: parent
        border.color: Theme.color.buttonBorderFill
        border.width: Guide.line
        color: skin.on.down ? Theme.color.buttonFill_Down
             : skin.on.over ? Theme.color.buttonFill_Over : Theme.color.tileHeaderBackgroundFill
        radius: skin.cornerRadius
    }
    SWFSymbol {
        id: icon
        anchors.left: parent.left
        anchors.leftMargin: Guide.space4
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.themeFill
        height: Guide.icon
        visible: source !== ""
        width: height
    }
    ShrinkingLabel {
        id: label
        anchors.left: icon.visible ? icon.right : parent.left
        anchors.leftMargin: Guide.space4
        anchors.right: arrow.left
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        color: skin.on.down ? Theme.color.tileHeaderFontColor : Theme.color.tileDarkFontColor
        maxDisplayedLines: 1
    }
    SWFSymbol {
        id: arrow
        anchors.right: parent.right
        anchors.rightMargin: Guide.space4
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.themeFill
        height: Guide.markIcon
        source: "symbolArrow"
        width: height
    }
}
