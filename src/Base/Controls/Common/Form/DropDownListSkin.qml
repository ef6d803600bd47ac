import QtQuick
import Varn.Components
import App.FormControls

/// The open list lies over everything else in the window.
Skin {
    id: skin
    property TouchableDropDownList hostComponent
    property alias labelDisplay: label
    property alias openButton: openButton
    property DataGroup dataGroup: (popUp.item as DropDownPanel)?.dataGroup ?? null

    skinStates: "normal open disabled"
    cornerRadius: Guide.controlCorner
    implicitHeight: openButton.implicitHeight
    implicitWidth: 5 * Guide.target
    opacity: on.disabled ? 0.5 : 1

    PushButton {
        id: openButton
        anchors.fill: parent
        enabled: !skin.on.disabled
        skinClass: "DropDownListButtonSkin"
    }
    Label {
        id: label
        anchors.fill: parent
        anchors.leftMargin: Guide.space3
        anchors.rightMargin: Guide.icon + 2 * Guide.space2
        elide: Text.ElideRight
    }
    Loader {
        id: popUp
        active: skin.on.open
        sourceComponent: DropDownPanel {}
    }
}
