import QtQuick
import Varn.Components
import App.Players

/// The films below one another.
Skin {
    property VideoSelectionPopUpElement hostComponent
    property alias videoGroup: videos

    implicitHeight: Math.max(Guide.target, videos.implicitHeight)
    implicitWidth: Guide.phone ? 640 : 480

    DataGroup {
        id: videos
        anchors.left: parent.left
        anchors.right: parent.right
        itemRenderer: "VideoItemRenderer"
    }
}
