import QtQuick
import Varn.Components
import App.Buttons

/// The box and the class above the vehicle.
ChoiceCard {
    id: skin
    property VClassSelectIconButton hostComponent
    property alias labelDisplay: label

    choice: hostComponent
    implicitHeight: Guide.phone ? 151 : 91
    implicitWidth: Guide.phone ? 149 : 111
    box {
        anchors.left: skin.left
        anchors.leftMargin: Guide.space2 + (Guide.phone ? Guide.space1 : 0)
        anchors.top: skin.top
        anchors.topMargin: box.anchors.leftMargin
    }

    Label {
        id: label
        anchors.left: skin.box.right
        anchors.leftMargin: Guide.phone ? Guide.space3 : Guide.space2
        anchors.right: parent.right
        anchors.rightMargin: Guide.space1
        anchors.verticalCenter: skin.box.verticalCenter
        color: skin.isChosen ? skin.hostComponent.fontColorSelected : Theme.color.tileDarkFontColor
        font.bold: true
        font.pixelSize: Guide.phone ? 22 : Guide.captionText
    }
    SWFSymbol {
        id: selectMask
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.space2
        anchors.horizontalCenter: parent.horizontalCenter
        source: skin.hostComponent.toggleIconSource
        width: Math.min(parent.width - 2 * Guide.space3, (parent.height - skin.box.height - 2 * Guide.space3) * 1.6)
    }
}
