import QtQuick
import Varn.Components
import App.Buttons

/// An icon before a label, the same in every state.
PushSkin {
    id: skin
    property IconButton hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: icon.width + label.implicitWidth + 3 * Guide.space2

    SWFSymbol {
        id: icon
        anchors.left: parent.left
        anchors.leftMargin: Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.feedbackWrongFontColor
        height: Guide.icon
        width: height
    }
    Label {
        id: label
        anchors.left: icon.right
        anchors.leftMargin: Guide.space2
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        elide: Text.ElideRight
    }
}
