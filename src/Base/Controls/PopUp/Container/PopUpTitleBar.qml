import QtQuick
import Varn.Components
import App.Buttons

/// The title row of the larger pop-ups, with a cross at its end.
Item {
    id: bar
    property alias closeButton: close
    property alias iconDisplay: icon
    property alias titleDisplay: title
    property alias titleInfoDisplay: info

    height: Guide.phone ? 88 : 72

    Rectangle {
        id: plate
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.themeFill
        height: Guide.iconPlate
        radius: Guide.controlCorner
        visible: icon.source !== ""
        width: height

        SWFSymbol {
            id: icon
            anchors.centerIn: parent
            fill: Theme.color.themeIconFill
            height: Guide.icon
            width: height
        }
    }
    Label {
        id: title
        anchors.left: plate.visible ? plate.right : parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: info.visible ? info.left : close.left
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.tileHeaderFontColor
        elide: Text.ElideRight
        font.bold: true
        font.pixelSize: Guide.titleText
        fontSizeMode: Text.HorizontalFit
        horizontalAlignment: Text.AlignLeft
        minimumPixelSize: Guide.bodyText
    }
    Label {
        id: info
        anchors.right: close.left
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.tileFontColor
        font.pixelSize: Guide.labelText
    }
    IconButton {
        id: close
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        anchors.verticalCenter: parent.verticalCenter
    }
}
