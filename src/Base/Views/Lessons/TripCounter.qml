import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Labels

/// A kind of special trips with their number between a minus and a plus.
QuietBox {
    id: box
    property alias count: count.text
    property alias decreaseButton: decrease
    property alias iconSource: icon.source
    property alias increaseButton: increase
    property alias title: title.text

    implicitHeight: title.height + increase.height + 3 * Guide.space3

    SWFSymbol {
        id: icon
        anchors.left: parent.left
        anchors.leftMargin: Guide.space3
        anchors.verticalCenter: title.verticalCenter
        fill: Theme.color.themeFill
        height: Guide.menuIcon
        width: height
    }
    ShrinkingLabel {
        id: title
        anchors.left: icon.right
        anchors.leftMargin: Guide.space2
        anchors.right: parent.right
        anchors.rightMargin: Guide.space2
        anchors.top: parent.top
        anchors.topMargin: Guide.space3
        font.bold: true
        height: Guide.menuIcon
        maxDisplayedLines: 1
    }
    CommandButton {
        id: decrease
        accessibleName: box.title + ", " + Texts.get("Access.Less")
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.margins: Guide.space3
        iconSource: "iconMinus"
    }
    Label {
        id: count
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.verticalCenter: increase.verticalCenter
        color: Theme.color.themeFontColor
        font.bold: true
        font.pixelSize: Guide.figureText
    }
    CommandDefaultButton {
        id: increase
        accessibleName: box.title + ", " + Texts.get("Access.More")
        anchors.bottom: parent.bottom
        anchors.margins: Guide.space3
        anchors.right: parent.right
        iconSource: "iconPlus"
        width: height
    }
}
