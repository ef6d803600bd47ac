import QtQuick
import Varn.Components
import App.Players

/// How far a player is, between the time that has passed and the whole. More controls may stand behind.
Item {
    id: bar
    property alias currentTimeDisplay: currentTime
    property alias durationDisplay: duration
    property alias scrubBar: scrubBar
    property alias supplement: supplement.data

    implicitHeight: scrubBar.implicitHeight
    implicitWidth: 400

    Label {
        id: currentTime
        anchors.left: parent.left
        anchors.verticalCenter: parent.verticalCenter
        width: Math.max(implicitWidth, digits.width)
    }
    ScrubBar {
        id: scrubBar
        accessibleName: Texts.get("Access.Position")
        anchors.left: currentTime.right
        anchors.leftMargin: Guide.space3
        anchors.right: duration.left
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
    }
    Label {
        id: duration
        anchors.right: supplement.left
        anchors.rightMargin: supplement.width > 0 ? Guide.space4 : 0
        anchors.verticalCenter: parent.verticalCenter
        horizontalAlignment: Text.AlignRight
        width: Math.max(implicitWidth, digits.width)
    }
    Item {
        id: supplement
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        height: childrenRect.height
        width: childrenRect.width
    }
    // The bar keeps its length while the figures change.
    TextMetrics {
        id: digits
        font: duration.font
        text: "0:00"
    }
}
