import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Calendar
import App.Scrollers

Skin {
    id: skin
    property DropdownBox hostComponent
    property alias btnBack: back
    property alias dropdownDataGroupList: list

    implicitHeight: Guide.phone ? 640 : rule.y + rule.height + list.implicitHeight
    implicitWidth: Guide.phone ? 960 : 435

    Rectangle {
        anchors.fill: parent
        color: Theme.color.tileHeaderBackgroundFill
        radius: Guide.phone ? 0 : Guide.controlCorner
    }
    IconButton {
        id: back
        accessibleName: Texts.get("Command.Back")
        anchors.left: parent.left
        anchors.leftMargin: Guide.space2
        anchors.top: parent.top
        anchors.topMargin: Guide.space2
        iconSource: "iconScrollBack"
        showBackground: false
    }
    Label {
        anchors.left: back.right
        anchors.leftMargin: Guide.space2
        anchors.right: parent.right
        anchors.verticalCenter: back.verticalCenter
        elide: Text.ElideRight
        font.bold: true
        font.pixelSize: Guide.titleText
        text: skin.hostComponent.title
    }
    HDividingRule {
        id: rule
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: back.bottom
        anchors.topMargin: Guide.space2
    }
    Scroller {
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: rule.bottom

        DataGroup {
            id: list
        }
    }
}
