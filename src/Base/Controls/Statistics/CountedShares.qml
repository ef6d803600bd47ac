import QtQuick
import Varn.Components
import App.Statistics

/// A figure with its bar, and below them what it is made of.
Item {
    id: shares
    property alias bar: figure.bar
    property alias caption: figure.caption
    property alias correctCount: correct.count
    /// Between the bar and the counts.
    property real countsGap: Guide.space3
    property real countSize: Guide.bodyText
    property alias figure: figure.figure
    /// Two of these share the room of one.
    property bool isDense: false
    property alias rest: rest
    property alias restCount: rest.count
    property alias restMark: rest.mark
    property alias showsBar: figure.showsBar
    property alias wrongCount: wrong.count

    implicitHeight: counts.y + counts.height

    StatisticFigure {
        id: figure
        caption.font.pixelSize: shares.isDense ? Guide.labelText : Guide.bodyText
        figure.font.pixelSize: !shares.isDense ? Guide.figureText : Guide.phone ? Guide.labelText : Guide.titleText
        width: parent.width
    }
    Row {
        id: counts
        anchors.left: parent.left
        spacing: Guide.phone ? Guide.space3 : Guide.space5
        y: shares.isDense && Guide.phone ? 30 : figure.height + (shares.isDense ? Guide.space2 : shares.countsGap)

        MarkedCount {
            id: correct
            count.font.pixelSize: shares.countSize
            result: "correct"
        }
        MarkedCount {
            id: wrong
            count.font.pixelSize: shares.countSize
            result: "wrong"
        }
        MarkedCount {
            id: rest
            count.font.pixelSize: shares.countSize
        }
    }
}
