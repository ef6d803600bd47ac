import QtQuick
import Varn.Components
import App.Additional
import App.Design

/// The videos from edge to edge; they fill the screen when they play.
Skin {
    id: skin
    property VideoListView hostComponent
    property alias scroller: list.scroller
    property alias videoGroup: list.group

    implicitHeight: 570
    implicitWidth: 960

    Card {
        anchors.fill: parent
        flat: true

        AidList {
            id: list
            anchors.fill: parent
            empty: skin.hostComponent.isEmpty
            failed: skin.hostComponent.hasFailed
            notice: Texts.get("VideoList.MobileNotice")
        }
    }
}
