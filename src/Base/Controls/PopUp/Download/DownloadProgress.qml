import QtQuick
import Varn.Components
import App.Statistics

/// A bar with its title and its figures above it.
Item {
    property alias percentage: bar
    property alias status: status
    property alias title: title

    implicitHeight: bar.y + bar.height
    implicitWidth: title.implicitWidth + Guide.space4 + status.implicitWidth

    Label {
        id: title
        anchors.left: parent.left
        anchors.right: status.left
        anchors.rightMargin: Guide.space4
        elide: Text.ElideRight
        font.bold: true
        horizontalAlignment: Text.AlignLeft
    }
    Label {
        id: status
        anchors.baseline: title.baseline
        anchors.right: parent.right
        font.pixelSize: Guide.labelText
    }
    PercentageBar {
        id: bar
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: title.bottom
        anchors.topMargin: Guide.space2
        borderWeight: 1
        enableGlowFilters: false
    }
}
