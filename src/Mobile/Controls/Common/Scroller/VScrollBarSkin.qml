import QtQuick
import Varn.Components
import App.Scrollers

/// A narrow bar over the content. On touch screens it shows itself while the content moves.
Skin {
    id: skin
    property SmoothVScrollBar hostComponent
    property alias thumb: thumb
    property alias track: track

    implicitHeight: 20
    implicitWidth: 9
    opacity: hostComponent.showsItself ? 1 : 0

    Behavior on opacity { NumberAnimation { duration: 180 } }

    Item {
        id: track
        anchors.fill: parent
    }
    Item {
        id: thumb
        anchors.left: parent.left
        anchors.right: parent.right
        implicitHeight: Guide.space6 // also beside a long list

        Rectangle {
            anchors.bottomMargin: 3
            anchors.fill: parent
            anchors.rightMargin: 4
            anchors.topMargin: 3
            color: Theme.color.scrollerThumbFill_Down
            radius: width / 2
        }
    }
}
