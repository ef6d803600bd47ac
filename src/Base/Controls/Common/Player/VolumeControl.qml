import QtQuick
import Varn.Components
import App.Players

/// The volume between a soft and a loud sign.
Row {
    property alias volumeBar: bar

    spacing: Guide.space3

    SWFSymbol {
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.toolButtonIconFill
        height: Guide.menuIcon
        source: "iconVolumeLow"
        width: height
    }
    ScrubBar {
        id: bar
        accessibleName: Texts.get("Access.Volume")
        width: 3 * Guide.target
    }
    SWFSymbol {
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.toolButtonIconFill
        height: Guide.menuIcon
        source: "iconVolumeHigh"
        width: height
    }
}
