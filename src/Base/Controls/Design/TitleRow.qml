import QtQuick
import QtQuick.Layouts
import Varn.Components
import App.Design

/// The first row of a card or a window: an icon on its plate, the title above a smaller line, and at the end the
/// controls that stand in it.
Item {
    default property alias controls: controls.data
    property alias iconDisplay: plate.symbol
    property alias iconSource: plate.iconSource
    property alias info: info.text
    property alias infoDisplay: info
    property alias title: title.text
    property alias titleDisplay: title

    implicitHeight: Guide.phone ? 88 : 72
    implicitWidth: (plate.visible ? plate.width + Guide.cardPadding : 0)
                   + Math.max(title.implicitWidth, info.implicitWidth) + controls.width + 2 * Guide.cardPadding
                   + Guide.space3

    IconPlate {
        id: plate
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.verticalCenter: parent.verticalCenter
    }
    Column {
        anchors.left: plate.visible ? plate.right : parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: controls.left
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter

        Label {
            id: title
            color: Theme.color.tileHeaderFontColor
            elide: Text.ElideRight
            font.bold: true
            font.pixelSize: Guide.titleText
            fontSizeMode: Text.HorizontalFit
            maximumLineCount: info.visible ? 1 : 2
            minimumPixelSize: Guide.bodyText
            width: parent.width
            wrapMode: Text.Wrap
        }
        Label {
            id: info
            color: Theme.color.tileFontColor
            elide: Text.ElideRight
            font.pixelSize: Guide.labelText
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: Guide.captionText - 1
            visible: text !== ""
            width: parent.width
        }
    }
    RowLayout {
        id: controls
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        anchors.verticalCenter: parent.verticalCenter
        spacing: Guide.space3
    }
}
