import QtQuick
import Varn.Components
import App.Buttons

/// The icon and, fainter, the label.
Skin {
    id: skin
    property BackButton hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label

    skinStates: "selected disabled down over up"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: icon.width + Guide.space2 + label.implicitWidth
    opacity: on.disabled ? 0.5 : 1

    ActionIcon {
        id: icon
        anchors.left: parent.left
        anchors.verticalCenter: parent.verticalCenter
        button: skin
        layoutDirection: skin.hostComponent.iconMaskLayoutDirection
    }
    Label {
        id: label
        anchors.left: icon.right
        anchors.leftMargin: Guide.space2
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.tileHeaderFontColor
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: Guide.captionText
        opacity: skin.on.up ? 0.66 : 1
    }
}
