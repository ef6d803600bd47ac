import QtQuick
import Varn.Components
import App.Buttons

/// The box, the vehicle and the name of the course in a row.
ChoiceCard {
    id: skin
    property HClassSelectIconButton hostComponent
    property alias labelDisplay: label

    choice: hostComponent
    implicitHeight: Guide.phone ? 120 : 72
    implicitWidth: Guide.phone ? 460 : 350
    box {
        anchors.left: skin.left
        anchors.leftMargin: Guide.phone ? Guide.space4 : Guide.space3
        anchors.verticalCenter: skin.verticalCenter
    }

    component Line: Label {
        color: skin.isChosen ? skin.hostComponent.fontColorSelected : Theme.color.tileDarkFontColor // qmllint disable unqualified
        font.bold: true
        font.pixelSize: Guide.captionText
        width: parent.width
        wrapMode: Text.Wrap
    }

    SWFSymbol {
        id: selectMask
        anchors.left: skin.box.right
        anchors.leftMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        source: skin.hostComponent.toggleIconSource
        width: Guide.phone ? 108 : 88
    }
    Column {
        anchors.left: selectMask.right
        anchors.leftMargin: Guide.space4
        anchors.right: parent.right
        anchors.rightMargin: Guide.space2
        anchors.verticalCenter: parent.verticalCenter

        Line { id: label }
        Line {
            text: skin.hostComponent.label2
            visible: skin.hostComponent.showLabel2 && text !== ""
        }
    }
}
