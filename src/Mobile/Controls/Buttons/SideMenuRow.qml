import QtQuick
import Varn.Components

/// What the skins of the side menu's rows have in common: an icon, a label, and a ground that answers the finger.
Rectangle {
    id: row
    required property Skin button
    property alias icon: icon
    property alias label: label

    color: row.button.on.down ? Theme.color.questionMCBackgroundFill_Down
         : row.button.on.over ? Theme.color.questionMCBackgroundFill_Over : "transparent"
    implicitHeight: Guide.menuEntry
    implicitWidth: Guide.sideMenuWidth

    ActionIcon {
        id: icon
        anchors.left: parent.left
        anchors.leftMargin: Guide.space5
        anchors.verticalCenter: parent.verticalCenter
        button: row.button
        height: Guide.menuIcon
    }
    Label {
        id: label
        anchors.left: icon.right
        anchors.leftMargin: Guide.space4
        anchors.right: parent.right
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        color: row.button.on.down ? Theme.color.tileFontColor_Down
             : row.button.on.over ? Theme.color.tileFontColor_Over : Theme.color.tileHeaderFontColor
    }
}
