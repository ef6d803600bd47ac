import QtQuick
import Varn.Components
import App.Bars
import App.Design
import App.Trainers

/// The videos' pictures below a notice.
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
        shown: !skin.hostComponent.isEmpty && !skin.hostComponent.hasFailed
        text: Texts.get("Interactive360Videos.Notice")
    }
    TileScroller {
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: notice.bottom
        anchors.topMargin: Guide.space3
        memory: "Interactive360VideosMenu"

        DataGroup {
            id: videos
            itemRenderer: "Interactive360VideosMenuItemRenderer"
            layout: TileLayout { group: videos }
        }
    }
    EmptyNotice {
        anchors.left: parent.left
        anchors.right: parent.right
        title: Texts.get(skin.hostComponent.hasFailed ? "InfoPage.NotLoaded" : "General.Empty")
        visible: skin.hostComponent.isEmpty || skin.hostComponent.hasFailed
    }
}
