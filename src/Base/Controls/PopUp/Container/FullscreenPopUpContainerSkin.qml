import QtQuick
import Varn.Components
import App.Buttons
import App.PopUps

/// The element on a plain ground, with the cross above it.
PopUpFrame {
    id: skin
    property alias closeButton: close
    property alias contentGroup: content
    property FullscreenPopUpContainer hostComponent

    implicitHeight: Math.max(close.height, content.implicitHeight)
    implicitWidth: Math.max(close.width, content.implicitWidth)

    Rectangle {
        anchors.fill: parent
        color: Theme.color.tileHeaderBackgroundFill
    }
    Item {
        id: content
        anchors.fill: parent
    }
    IconButton {
        id: close
        anchors.margins: Guide.space3
        anchors.right: parent.right
        anchors.top: parent.top
        skinClass: Guide.phone ? "FullscreenCloseButtonSmartphoneSkin" : "FullscreenCloseButtonSkin"
    }
}
