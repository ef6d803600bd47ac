import QtQuick
import Varn.Components

/// What the skins of the side menu's rows have in common: an icon, a label, and a ground that answers the finger.
Rectangle {
    id: row
    required property Skin button
    /// Room for what a row has at its end.
    property real endRoom: 0
    property alias icon: icon
    /// A smaller line below the label.
    property alias info: info.text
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
    Column {
        anchors.left: icon.right
        anchors.leftMargin: Guide.space4
        anchors.right: parent.right
        anchors.rightMargin: Guide.space3 + row.endRoom
        anchors.verticalCenter: parent.verticalCenter

        Label {
            id: label
            color: row.button.on.down ? Theme.color.tileFontColor_Down
                 : row.button.on.over ? Theme.color.tileFontColor_Over : Theme.color.tileHeaderFontColor
            width: parent.width
        }
        Label {
            id: info
            color: row.button.on.down ? Theme.color.tileFontColor_Down
                 : row.button.on.over ? Theme.color.tileFontColor_Over : Theme.color.tileFontColor
            font.pixelSize: Guide.captionText
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: 14
            visible: text !== ""
            width: parent.width
        }
    }
}
