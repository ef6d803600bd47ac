import QtQuick
import Varn.Components
import App.Scrollers

/// What a message says: a picture, and beside it a title and a text, which scroll when they are long.
Item {
    id: texts
    property alias icon: icon
    property alias message: message
    property alias title: title

    implicitHeight: Math.max(icon.height, column.height)

    SWFSymbol {
        id: icon
        anchors.left: parent.left
        height: visible ? Guide.iconPlate : 0
        visible: source !== ""
        width: height
    }
    Scroller {
        anchors.bottom: parent.bottom
        anchors.left: icon.right
        anchors.leftMargin: icon.visible ? 0 : -sideMargin
        anchors.right: parent.right
        anchors.rightMargin: -sideMargin
        anchors.top: parent.top
        sideMargin: Guide.space4

        Column {
            id: column
            spacing: Guide.space3

            Label {
                id: title
                color: Theme.color.tileHeaderFontColor
                font.bold: true
                font.pixelSize: Guide.titleText
                horizontalAlignment: Text.AlignLeft
                width: parent.width
                wrapMode: Text.Wrap
            }
            Label {
                id: message
                horizontalAlignment: Text.AlignLeft
                width: parent.width
                wrapMode: Text.Wrap
            }
        }
    }
}
