import QtQuick
import Varn.Components
import App.Labels
import App.Statistics

/// A caption with its large figure, and below them the shares of the whole.
Item {
    property alias bar: bar
    property alias caption: caption
    property alias figure: figure
    property alias showsBar: bar.visible

    implicitHeight: showsBar ? bar.y + bar.height : figure.height
    implicitWidth: Guide.phone ? 283 : 279

    ShrinkingLabel {
        id: caption
        anchors.left: parent.left
        anchors.right: figure.left
        anchors.rightMargin: Guide.space2
        anchors.verticalCenter: figure.verticalCenter
        // One line stands on the line of the figure, two stand beside it.
        anchors.verticalCenterOffset: lineCount > 1 ? -Guide.space1 : 0.37 * (figure.font.pixelSize - font.pixelSize)
        color: Theme.color.tileFontColor
        height: figure.height
        lineHeight: 0.88
        maxDisplayedLines: 2
    }
    Label {
        id: figure
        anchors.right: parent.right
        color: Theme.color.themeFontColor
        font.bold: true
        font.pixelSize: Guide.figureText
    }
    PercentageBar {
        id: bar
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: figure.bottom
        borderWeight: 1
        enableGlowFilters: false
    }
}
