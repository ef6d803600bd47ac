import QtQuick
import QtQuick.Layouts
import Varn.Components
import App.Labels
import App.Statistics

/// A figure beside its bar and what it is made of; on phones the bar stands below.
Item {
    property alias bar: bar
    property alias caption: caption
    property alias correctCount: correct.count
    property alias figure: figure
    property alias restCount: rest.count
    property alias restMark: rest.mark
    property alias wrongCount: wrong.count
    property bool showsBar: true

    implicitHeight: Guide.phone && showsBar ? 78 : 44
    implicitWidth: Guide.phone ? 524 : 624

    RowLayout {
        id: row
        anchors.left: parent.left
        anchors.right: parent.right
        height: 44
        spacing: Guide.space3

        ShrinkingLabel {
            id: caption
            Layout.maximumWidth: implicitWidth
            Layout.fillWidth: true
            color: Theme.color.tileFontColor
            maxDisplayedLines: 1
        }
        Label {
            id: figure
            color: Theme.color.themeFontColor
            font.bold: true
            font.pixelSize: Guide.headingText
        }
        Item {
            id: place
            Layout.fillHeight: true
            Layout.fillWidth: true
        }
        MarkedCount {
            id: correct
            result: "correct"
        }
        MarkedCount {
            id: wrong
            result: "wrong"
        }
        MarkedCount {
            id: rest
            result: "open"
        }
    }
    PercentageBar {
        id: bar
        borderWeight: 1
        enableGlowFilters: false
        height: Guide.phone ? 22 : 14
        visible: parent.showsBar
        width: Guide.phone ? parent.width : place.width
        x: Guide.phone ? 0 : place.x
        y: Guide.phone ? 50 : 15
    }
}
