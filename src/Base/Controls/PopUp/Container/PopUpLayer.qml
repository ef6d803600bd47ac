import QtQuick
import Varn.Components

/// Holds the pop-ups, and a veil that dims what lies below the topmost.
Item {
    id: layer
    property bool dims: false
    /// The second of two quick taps is for the pop-up that has just gone, not for what stood below it.
    property bool shields: false
    property alias veil: veil

    LayoutMirroring.childrenInherit: true
    LayoutMirroring.enabled: Texts.rightToLeft
    anchors.fill: parent

    Rectangle {
        id: veil
        anchors.fill: parent
        color: "#06242e"
        opacity: layer.dims ? 0.5 : 0
        visible: opacity > 0

        Behavior on opacity { PopUpFade { appears: layer.dims } }
    }
    MouseArea {
        anchors.fill: parent
        visible: layer.shields
        z: 2
    }
}
