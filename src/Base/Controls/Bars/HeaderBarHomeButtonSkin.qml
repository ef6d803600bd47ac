import QtQuick
import Varn.Components
import App.Buttons

/// The way back to the choice of products: an arrow before the icon, which grows under the pointer.
PushSkin {
    id: skin
    property IconButton hostComponent
    property alias iconMask: icon

    cornerRadius: Guide.controlCorner
    implicitHeight: 60
    implicitWidth: 77
    opacity: on.disabled ? 0.5 : 1

    SWFSymbol {
        anchors.left: parent.left
        anchors.leftMargin: Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.themeFill
        height: 22
        source: "iconBack"
        width: height
    }
    SWFSymbol {
        id: icon
        anchors.left: parent.left
        anchors.leftMargin: skin.on.over ? 29 : 33
        anchors.verticalCenter: parent.verticalCenter
        fill: skin.on.over ? "#606060" : Theme.color.themeFill
        height: skin.on.over ? 40 : 32
        source: "symbolHome"
        width: height
    }
}
