import QtQuick
import Varn.Components
import App.InfoPages
import App.Scrollers

/// What all gates on the way in look like: a page to read, which scrolls, above a row of controls.
Rectangle {
    id: frame
    default property alias controls: row.data
    property alias infoPage: page

    anchors.fill: parent
    // On tablets the gate stands in a card.
    color: Guide.phone ? Theme.color.tileHeaderBackgroundFill : "transparent"
    implicitHeight: Guide.phone ? 570 : 382
    implicitWidth: Guide.phone ? 960 : 756

    Scroller {
        anchors.bottom: line.top
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        bottomMargin: Guide.space6
        sideMargin: Guide.space7
        topMargin: Guide.space6

        InfoPageWithoutHeader { id: page }
    }
    Rectangle {
        id: line
        anchors.bottom: row.top
        anchors.bottomMargin: Guide.space4
        anchors.left: parent.left
        anchors.right: parent.right
        antialiasing: true
        color: Theme.color.buttonBorderFill
        height: Guide.line
    }
    Item {
        id: row
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.space4
        anchors.left: parent.left
        anchors.leftMargin: Guide.space7
        anchors.right: parent.right
        anchors.rightMargin: Guide.space7
        height: Guide.commandHeight
    }
}
