import QtQuick
import Varn.Components
import App.Design
import App.Scrollers

/// The title of an answer area above the answers, which scroll where they need more room.
Item {
    default property alias answers: scroller.flickableData
    property alias title: title.text

    Label {
        id: title
        anchors.left: parent.left
        anchors.right: parent.right
        color: Theme.color.tileFontColor
        elide: Text.ElideRight
        font.pixelSize: Guide.labelText
        height: Guide.phone ? 36 : 28
        verticalAlignment: Text.AlignVCenter
    }
    HDividingRule {
        id: rule
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: title.bottom
    }
    DragScroller {
        id: scroller
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: rule.bottom
        anchors.topMargin: Guide.space2
    }
}
