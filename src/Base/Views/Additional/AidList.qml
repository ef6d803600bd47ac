import QtQuick
import Varn.Components
import App.Bars
import App.Design
import App.Scrollers

/// A list of what can be played, above a notice.
Item {
    id: list
    /// There is nothing to play.
    property bool empty: false
    /// The list could not be loaded.
    property bool failed: false
    property alias group: rows
    property alias notice: notice.text
    property alias scroller: scroller

    Scroller {
        id: scroller
        anchors.bottom: notice.top
        anchors.bottomMargin: Guide.phone ? Guide.margin : Guide.cardPadding
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        anchors.topMargin: Guide.phone ? 0 : Guide.space3 // clear of the card's round corners

        FixedDataGroup { id: rows }
    }
    EmptyNotice {
        anchors.left: scroller.left
        anchors.right: scroller.right
        anchors.top: scroller.top
        title: Texts.get(list.failed ? "InfoPage.NotLoaded" : "General.Empty")
        visible: list.empty || list.failed
    }
    NotificationBar {
        id: notice
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.margins: scroller.anchors.bottomMargin
        anchors.right: parent.right
        iconSource: "iconOnlineIndicator"
        showActionButton: false
        shown: !list.empty
    }
}
