import QtQuick
import Varn.Components
import App.Design
import App.ItemRenderers

/// A play sign and the video's name.
Skin {
    id: skin
    default property alias controls: row.controls
    property NodeDataItemRenderer hostComponent
    property alias labelDisplay: row.labelDisplay

    skinStates: "normal hovered down"
    implicitHeight: row.implicitHeight
    implicitWidth: row.implicitWidth

    ListRow {
        id: row
        anchors.fill: parent
        down: skin.on.down
        hovered: skin.on.hovered
        iconLeft: skin.hostComponent.iconLeft
        iconSource: "iconPlayVideo"
    }
}
