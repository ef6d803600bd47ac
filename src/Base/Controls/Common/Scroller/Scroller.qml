import QtQuick
import App.Scrollers

/// An area whose one item scrolls up and down when it is higher. It gives the item its width.
Flickable {
    id: scroller
    /// Under this name the student's place outlasts the screen; empty, each screen begins at its top.
    property alias memory: memory.name
    /// The scroll bar stays, on touch screens too.
    property bool persistentBar: false
    readonly property Item scrolledItem: contentItem.children[0] ?? null
    /// Space at both sides of the item, for the scroll bar and the focus ring.
    property real sideMargin: 0
    property int verticalScrollPolicy: Qt.ScrollBarAsNeeded

    boundsBehavior: Flickable.StopAtBounds
    clip: contentHeight > height
    contentHeight: scrolledItem?.height ?? 0
    contentWidth: width
    flickableDirection: Flickable.AutoFlickIfNeeded
    interactive: verticalScrollPolicy !== Qt.ScrollBarAlwaysOff

    Binding {
        property: "width"
        target: scroller.scrolledItem
        value: scroller.width - 2 * scroller.sideMargin
    }
    Binding {
        property: "x"
        target: scroller.scrolledItem
        value: scroller.sideMargin
    }
    ScrollMemory {
        id: memory
        parent: scroller
        viewport: scroller
    }
    SmoothVScrollBar {
        anchors.bottom: parent.bottom
        anchors.right: parent.right
        anchors.top: parent.top
        parent: scroller
        persistent: scroller.persistentBar
        viewport: scroller
    }
}
