import QtQuick
import App.Scrollers

/// An area whose content scrolls up and down when it is higher. Its height is that of the items in it.
Flickable {
    id: scroller
    /// The scroll bar stays, on touch screens too.
    property bool persistentBar: false
    property int verticalScrollPolicy: Qt.ScrollBarAsNeeded

    boundsBehavior: Flickable.StopAtBounds
    clip: contentHeight > height
    contentHeight: contentItem.childrenRect.height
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
