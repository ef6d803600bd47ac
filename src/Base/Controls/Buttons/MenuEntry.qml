import QtQuick
import Varn.Components

/// What the skins of the menu row's entries have in common: an icon, and a label that is fainter while nobody
/// points at it.
Item {
    id: entry
    required property Skin button
    property alias icon: icon
    property alias label: label
    /// How far below the label the marker of the selected entry lies; without a distance there is none.
    property real markerDistance: 0
    /// An entry may hang out of its row; what it shows stays in the middle of the row.
    readonly property real visibleHeight: Math.min(height, button.parent?.parent?.height || height)

    implicitHeight: Guide.menuEntry
    implicitWidth: Math.max(Guide.menuEntry, icon.width + Guide.space2 + label.implicitWidth + 2 * Guide.space3)

    ActionIcon {
        id: icon
        anchors.left: parent.left
        anchors.leftMargin: Guide.space3
        anchors.top: parent.top
        anchors.topMargin: (entry.visibleHeight - height) / 2
        button: entry.button
        height: Guide.menuIcon
    }
    Label {
        id: label
        anchors.left: icon.right
        anchors.leftMargin: Guide.space2
        anchors.right: parent.right
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: icon.verticalCenter
        color: Theme.color.tileHeaderFontColor
        font.pixelSize: Guide.labelText
        opacity: entry.button.on.over || entry.button.on.down || entry.button.on.selected ? 1 : 0.66
    }
    Rectangle {
        anchors.left: label.left
        anchors.right: label.right
        anchors.top: label.bottom
        anchors.topMargin: entry.markerDistance
        color: Theme.color.themeFill
        height: Guide.focusLine
        visible: entry.button.on.selected && entry.markerDistance > 0
    }
}
