import QtQuick
import Varn.Components
import App.FormControls

/// Always in the sizes of phones, like the windows in which strips stand.
Skin {
    id: skin
    property ChoiceSideScrollerRenderer hostComponent
    property alias labelDisplay: label

    skinStates: "normal selected"
    implicitHeight: 66
    implicitWidth: 110

    Label {
        id: label
        anchors.fill: parent
        color: skin.on.selected ? Theme.color.tileHeaderFontColor : Theme.color.tileFontColor
        font.bold: skin.on.selected
        font.pixelSize: skin.on.selected ? 38 : 26
        horizontalAlignment: Text.AlignHCenter
    }
}
