import QtQuick
import Varn.Components
import App.Design
import App.Downloads

/// A turning sign and the text beside it.
Skin {
    id: skin
    property ImageCacheStatusPopUpElement hostComponent
    property alias labelDisplay: label

    implicitHeight: Math.max(sign.height, label.height)
    implicitWidth: sign.width + label.anchors.leftMargin + label.implicitWidth

    LoadingAnimation {
        id: sign
        anchors.left: parent.left
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.themeFill
    }
    Label {
        id: label
        anchors.left: sign.right
        anchors.leftMargin: Guide.space4
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        horizontalAlignment: Text.AlignLeft
        wrapMode: Text.Wrap
    }
}
