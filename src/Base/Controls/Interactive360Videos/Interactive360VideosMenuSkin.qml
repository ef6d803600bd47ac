import QtQuick
import Varn.Components
import App.Bars
import App.Scrollers
import App.Trainers

/// Five tiles a row, four on phones, below a notice.
Skin {
    id: skin
    property alias dg360Videos: videos
    property Interactive360VideosMenu hostComponent

    implicitHeight: 358
    implicitWidth: 992

    NotificationBar {
        id: notice
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        showActionButton: false
        text: Texts.get("Interactive360Videos.Notice")
    }
    Scroller {
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: notice.bottom
        anchors.topMargin: Guide.space3
        memory: "Interactive360VideosMenu"

        DataGroup {
            id: videos
            itemRenderer: "Interactive360VideosMenuItemRenderer"
            layout: FlowLayout {
                columns: Guide.phone ? 4 : 5
                horizontalGap: Guide.space3
                verticalGap: Guide.space3
            }
        }
    }
}
