import QtQuick
import Varn.Components
import App.Additional
import App.Design

/// The videos beside a picture; they fill the screen when they play.
Skin {
    id: skin
    property alias decoImage: picture
    property VideoListView hostComponent
    property alias scroller: list.scroller
    property alias videoGroup: list.group

    implicitHeight: 446
    implicitWidth: 1024

    Card {
        anchors.fill: parent

        FailsafeImage {
            id: picture
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.margins: Guide.cardPadding
            anchors.top: parent.top
            crop: true
            radius: Guide.controlCorner
            width: 214
        }
        AidList {
            id: list
            anchors.bottom: parent.bottom
            anchors.left: picture.right
            anchors.right: parent.right
            anchors.top: parent.top
            empty: skin.hostComponent.isEmpty
            failed: skin.hostComponent.hasFailed
            notice: Texts.get("VideoList.MobileNotice")
        }
    }
}
