import QtQuick
import Varn.Components

/// The numbers of the questions side by side, without a gap.
Flickable {
    id: scroller
    property int barHeight
    property alias indexGroup: group
    property alias itemRenderer: group.itemRenderer

    boundsBehavior: Flickable.StopAtBounds
    clip: true
    contentHeight: height
    contentWidth: Math.max(width, group.implicitWidth)
    flickableDirection: Flickable.HorizontalFlick

    DataGroup {
        id: group
        height: scroller.height - scroller.barHeight
        layout: ListLayout { horizontal: true }
        width: scroller.contentWidth
    }
    Rectangle {
        anchors.bottom: parent.bottom
        color: Theme.color.tileHeaderBackgroundFill
        height: scroller.barHeight
        parent: scroller
        visible: scroller.visibleArea.widthRatio < 1
        width: parent.width

        Rectangle {
            color: Theme.color.questionIndexFontColor
            height: parent.height
            opacity: 0.6
            width: Math.max(35, scroller.visibleArea.widthRatio * parent.width)
            x: scroller.visibleArea.xPosition / Math.max(0.001, 1 - scroller.visibleArea.widthRatio) * (parent.width - width)
        }
    }
}
