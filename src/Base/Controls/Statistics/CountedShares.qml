import QtQuick
import Varn.Components
import App.Statistics

/// A figure with its bar, and below them what it is made of.
Column {
    property alias bar: figure.bar
    property alias caption: figure.caption
    property alias correctCount: correct.count
    property alias figure: figure.figure
    property alias rest: rest
    property alias restCount: rest.count
    property alias restMark: rest.mark
    property alias showsBar: figure.showsBar
    property alias wrongCount: wrong.count

    spacing: Guide.space3

    StatisticFigure {
        id: figure
        width: parent.width
    }
    Row {
        anchors.left: parent.left
        spacing: Guide.phone ? Guide.space3 : Guide.space5

        MarkedCount {
            id: correct
            result: "correct"
        }
        MarkedCount {
            id: wrong
            result: "wrong"
        }
        MarkedCount { id: rest }
    }
}
