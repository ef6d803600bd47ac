import QtQuick
import Varn.Components
import App.Buttons
import App.PopUps

/// The element with the cross above it. It comes and goes at once.
Skin {
    id: skin
    property alias closeButton: close
    property alias contentGroup: content
    property StagePopUpContainer hostComponent

    skinStates: "closed disabled disabledAndClosed normal"
    implicitHeight: Math.max(close.height, content.implicitHeight)
    implicitWidth: Math.max(close.width, content.implicitWidth)
    opacity: on.disabled || on.disabledAndClosed ? 0.5 : 1
    visible: !on.closed && !on.disabledAndClosed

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
