import QtQuick
import Varn.Components
import App.FormControls

/// Always in the sizes of phones, like the windows in which drums stand.
Skin {
    id: skin
    property ChoiceScrollerRenderer hostComponent
    property alias labelDisplay: label

    skinStates: "normal selected"
    implicitHeight: 66
    implicitWidth: 110

    component ColumnText: Label {
        property bool selected
        color: selected ? Theme.color.tileHeaderFontColor : Theme.color.tileFontColor
        font.bold: selected
        font.pixelSize: selected ? 38 : 26
        horizontalAlignment: Text.AlignHCenter
    }

    // The hour and the minutes of a start time, with a gap between them, stand in columns.
    Item {
        id: label
        property string text
        readonly property var columns: text.split(/ {2,}/)
        anchors.fill: parent

        ColumnText {
            id: first
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.top: parent.top
            selected: skin.on.selected
            text: label.columns[0]
            width: parent.width / label.columns.length
        }
        ColumnText {
            anchors.bottom: parent.bottom
            anchors.left: first.right
            anchors.right: parent.right
            anchors.top: parent.top
            selected: skin.on.selected
            text: label.columns[1] ?? ""
        }
    }
}
