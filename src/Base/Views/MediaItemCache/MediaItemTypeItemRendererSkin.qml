import QtQuick
import Varn.Components
import App.Downloads

/// Rows that belong together.
Skin {
    id: skin
    property alias dgQualities: qualities
    property MediaItemTypeItemRenderer hostComponent

    implicitHeight: Math.max(Guide.target, qualities.height)
    implicitWidth: Guide.phone ? 640 : 480

    DataGroup {
        id: qualities
        anchors.left: parent.left
        anchors.right: parent.right
        itemRenderer: "MediaItemQualityItemRenderer"
        layout: ListLayout { gap: Guide.targetGap }
    }
}
