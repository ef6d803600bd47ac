import QtQuick
import Varn.Components
import App.Labels

/// The flag of a language above its name. The two grow with the room that they have.
Column {
    id: column
    property alias labelDisplay: label
    property alias flag: flag.source
    property real iconScale: 1
    readonly property bool isLarge: parent.width > (Guide.phone ? 300 : 200)

    anchors.left: parent.left
    anchors.right: parent.right
    anchors.top: parent.top
    // Names in other scripts are higher; the flags of a row stay on one line all the same.
    anchors.topMargin: (parent.height - label.y - 1.4 * label.font.pixelSize) / 2
    spacing: isLarge ? Guide.space4 : Guide.space2

    Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        color: Theme.color.buttonBorderFill
        height: flag.height + 2 * Guide.line
        radius: Guide.line
        visible: flag.source !== ""
        width: flag.width + 2 * Guide.line

        SWFSymbol {
            id: flag
            anchors.centerIn: parent
            width: (Guide.phone ? 77 : 51) * column.iconScale * (column.isLarge ? (Guide.phone ? 1.66 : 2) : 1)
        }
    }
    ShrinkingLabel {
        id: label
        anchors.left: parent.left
        anchors.margins: Guide.space1
        anchors.right: parent.right
        font.bold: column.isLarge
        font.pixelSize: column.isLarge ? Guide.titleText : Guide.phone ? 24 : Guide.labelText
        horizontalAlignment: Text.AlignHCenter
        maxDisplayedLines: 1
    }
}
