import QtQuick
import Varn.Components
import App.Scrollers

/// The bar of desktops, with an arrow at each end.
Skin {
    id: skin
    property SmoothVScrollBar hostComponent
    property alias decrementButton: up
    property alias incrementButton: down
    property alias thumb: thumb
    property alias track: track

    implicitHeight: 4 * implicitWidth
    implicitWidth: Guide.space5

    Rectangle {
        anchors.fill: parent
        color: Theme.color.scrollerFill
    }
    SWFSymbol {
        id: up
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        fill: upHover.hovered ? Theme.color.scrollerIconFill_Over : Theme.color.scrollerIconFill
        height: width
        source: "iconScrollbarUp"
        HoverHandler { id: upHover }
    }
    Item {
        id: track
        anchors.bottom: down.top
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: up.bottom
    }
    Rectangle {
        id: thumb
        anchors.left: parent.left
        anchors.right: parent.right
        color: skin.hostComponent.dragged ? Theme.color.scrollerThumbFill_Down
             : thumbHover.hovered ? Theme.color.scrollerThumbFill_Over : Theme.color.scrollerThumbFill
        implicitHeight: Guide.space6
        HoverHandler { id: thumbHover }
    }
    SWFSymbol {
        id: down
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        fill: downHover.hovered ? Theme.color.scrollerIconFill_Over : Theme.color.scrollerIconFill
        height: width
        source: "iconScrollbarDown"
        HoverHandler { id: downHover }
    }
}
