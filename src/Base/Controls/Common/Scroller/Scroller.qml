import QtQuick
import App.Scrollers

/// An area whose one item scrolls up and down when it is higher.
Flickable {
    id: scroller
    /// The scroll bar stays, on touch screens too.
    property bool persistentBar: false
    readonly property Item scrolledItem: contentItem.children[0] ?? null
    property int verticalScrollPolicy: Qt.ScrollBarAsNeeded

    boundsBehavior: Flickable.StopAtBounds
    clip: contentHeight > height
    contentHeight: scrolledItem?.height ?? 0
    contentWidth: width
    flickableDirection: Flickable.AutoFlickIfNeeded
    interactive: verticalScrollPolicy !== Qt.ScrollBarAlwaysOff

    SmoothVScrollBar {
        anchors.bottom: parent.bottom
        anchors.right: parent.right
        anchors.top: parent.top
        parent: scroller
        persistent: scroller.persistentBar
        viewport: scroller
    }
}
