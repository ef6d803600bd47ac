import QtQuick
import Varn.Components
import App.FormControls

/// A row of text with a line below it.
Skin {
    id: skin
    property DropDownItemRenderer hostComponent
    property alias labelDisplay: label

    skinStates: "normal hovered down"
    implicitHeight: Guide.buttonHeight
    implicitWidth: label.implicitWidth + 2 * Guide.space2

    Rectangle {
        anchors.fill: parent
        color: skin.on.down ? Theme.color.questionMCBackgroundFill_Down
             : skin.on.hovered ? Theme.color.questionBackgroundFill : Theme.color.tileHeaderBackgroundFill
    }
    Label {
        id: label
        anchors.fill: parent
        anchors.leftMargin: Guide.space2 // in line with the field
        anchors.rightMargin: Guide.space2
        color: skin.on.normal ? Theme.color.tileDarkFontColor : Theme.color.tileHeaderFontColor
        elide: Text.ElideRight
    }
    Rectangle {
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        antialiasing: true
        color: Theme.color.toolButtonBackgroundFill
        height: Guide.line
    }
}
